/// <summary>Throws a copy of something into the air whenever a key is pressed: for trying out how full a scene may get.</summary>
public sealed class Spawn : Component
{
    const float Seconds = 10;

    public Template<Node>? objectToSpawn;
    public Node? spawnPoint;
    public Key spawnKey = Key.Space;

    protected override void OnUpdate()
    {
        if (objectToSpawn == null || !spawnPoint.Alive() || !World.Current.Input.Pressed(spawnKey)) return;
        var thing = objectToSpawn.Copy();
        thing.Position = spawnPoint.Position;
        thing.Add(new Flies { Speed = new(Chance.Range(-10, 10), Chance.Range(5, 15)) });
    }

    sealed class Flies : Component
    {
        static readonly Vector2 gravity = new(0, -9.8f);
        public required Vector2 Speed;

        protected override void OnStart() => After(Seconds, Node.Destroy);

        protected override void OnFixedUpdate()
        {
            Speed += gravity * Time.FixedDelta;
            Node.Place += Speed * Time.FixedDelta;
        }
    }
}
