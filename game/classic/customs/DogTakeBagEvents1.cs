namespace Airport.Classic.Customs;

/// <summary>The officer fetches the unpacked bag from the table, and puts it back on the belt.</summary>
public sealed class DogTakeBagEvents1 : Component
{
    public const float Seconds = 3.7f;
    const float reach = -0.2f, walk = 1, lift = 1.1f;
    /// <summary>Here he puts it down.</summary>
    const float place = 6;

    public required BagsController1 bags;
    public required Node transformOfDogsHand, transformOfTrack;

    float home;
    Node? carried;
    Vector2 grip;

    protected override void OnWake()
    {
        var figure = Node.Need<FigureRenderer>();
        var animator = Node.Need<Animator>();
        animator.States["take"] = new()
        {
            Seconds = Seconds, Next = "idle", Show = Walk, OnEnter = () => figure.Play("Walk3"),
            Events =
            [
                (walk, () => figure.Play("take_open_bag", loop: false)),
                (walk + 0.8f, SetBagChildToDogsHand),
                (walk + lift, () =>
                {
                    Node.Turn = 0;
                    figure.Play("Walk_carry");
                }),
                (2 * walk + lift, () =>
                {
                    SetBagChildToTrack();
                    figure.Play("Idle1");
                }),
                (Seconds - 0.2f, () => Node.Turn = 180),
            ],
        };
        animator.On("Take", "take");
    }

    void Walk(float share)
    {
        if (share == 0) home = Node.Place.X;
        float time = share * Seconds;
        float way = time < walk ? time / walk : 1 - Math.Clamp((time - walk - lift) / walk, 0, 1);
        Node.Place = Node.Place with { X = float.Lerp(home, reach, way) };
    }

    public void SetBagChildToDogsHand()
    {
        carried = bags.BagFromTable?.Node;
        if (carried != null) grip = carried.Place - transformOfDogsHand.Place;
    }

    /// <summary>Seen from him it hangs where he took it, also when he has turned; and it never swings.</summary>
    protected override void OnLateUpdate()
    {
        if (carried.Alive()) carried.Place = transformOfDogsHand.Place + grip * new Vector2(Node.Turn == 0 ? -1 : 1, 1);
    }

    public void SetBagChildToTrack()
    {
        if (!carried.Alive()) return;
        carried.SetParent(transformOfTrack);
        carried.MoveTo(new Vector2(place, transformOfTrack.Place.Y), 0.4f);
        carried = null;
        bags.currentImgOfBag.Node.On = false;
    }
}
