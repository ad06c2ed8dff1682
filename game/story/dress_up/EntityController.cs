/// <summary>Gives everybody wishes, one for each part of the body and never the same to two, and shows them in a cloud.</summary>
public sealed class EntityController : Component
{
    /// <summary>The order in which somebody wishes.</summary>
    static readonly EntityPart[] wishes = [EntityPart.Body, EntityPart.Hand, EntityPart.Head, EntityPart.Leg];
    static readonly Living<EntityController> living = new();

    public static EntityController? instance => living.Value;

    /// <summary>The cloud, and where the piece shows in it.</summary>
    public required Node goCloud, CloudEntityPos;
    public required Animator animCloud;
    Node? currentCloudEntity;

    public EntityPlayer[] list_players { get; private set; } = [];
    public Entity[] list_allEntities { get; private set; } = [];

    protected override void OnWake()
    {
        living.Value = this;
        list_players = [.. World.Current.Scenes.Active.All<EntityPlayer>(alsoInactive: true)];
        list_allEntities = [.. World.Current.Scenes.Active.All<Entity>(alsoInactive: true)];
        var drawn = list_allEntities.ToArray();
        Chance.Shuffle(drawn);
        foreach (var player in list_players)
            foreach (var part in wishes)
                if (drawn.Where(e => e.currentPart == part && !e.reserved && e.fits == player.player.playerType).OrderBy(player.BoughtLastTime).FirstOrDefault() is { } wish)
                {
                    wish.reserved = true;
                    player.AddWantedEntedEntity(wish);
                }
    }

    /// <summary>The cloud opens. Once it is open it shows the piece.</summary>
    public void CloudSetWantedEntity(Entity wish)
    {
        const float width = 1.5f, height = 1.2f;
        currentCloudEntity?.Destroy();
        var look = wish.Node.Need<Sprite>();
        var shown = currentCloudEntity = new Node("wish", CloudEntityPos, on: false);
        var area = look.Bounds!.Value;
        shown.Size = Math.Min(width / area.Width, height / area.Height);
        shown.LocalPosition = new(-area.Centre * shown.Size, 0);
        shown.Add(new Sprite(look.Picture!) { Order = 31 });
        goCloud.On = true;
        animCloud.Play("cloud_start");
    }

    public void CloudTimeToShowEntity() => currentCloudEntity?.On = true;
    public void CloudHide() => animCloud.Play("cloud_finish");
}
