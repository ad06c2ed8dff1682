using Airport.FamilyXray;

namespace Airport.Classic.Customs;

// Loffa with her bottle, the officer, and who may look out of a bag
sealed partial class CustomsScene
{
    (FigureRenderer Loffa, Node Bottle) BuildLoffa()
    {
        var loffa = ClassicPeople.Add<Loffa1>(Place("Loffa", -5.35f, floor), "loffa", 26);
        var figure = loffa.Node.Need<FigureRenderer>();
        var bottle = Picture("bottle on the table", "things/water_bottle", -3.72f, table + 0.62f, 31);
        var inHand = Picture("bottle in hand", "things/water_bottle", parent: figure.Bone("hand_near"));
        bottle.On = inHand.On = false;
        var (bin, into) = BuildBin();
        loffa.Node.Add(new LoffaTakeBottleEvents1 { bottle = bottle, inHand = inHand, bin = into, orderInBin = 21, seconds = 0.5f });

        var animator = loffa.Node.Need<Animator>();
        animator.States["drink"] = new()
        {
            Seconds = 3.4f, Next = "throw", OnEnter = () => figure.Play("take_bottle", loop: false), Events = [(1, () => figure.Play("drink", loop: false))],
        };
        animator.States["throw"] = new() { Seconds = 0.9f, Next = "idle", OnEnter = () => figure.Play("throw_bottle", loop: false) };
        animator.On("Drink", "drink");
        loffa.Hooks["throw"] = () => new LoffaThrowBottleBehaviour1();
        return (figure, bottle);
    }

    /// <summary>What is thrown in falls between back and front.</summary>
    (Urn1 Bin, Node Into) BuildBin()
    {
        Picture look = Art("bin");
        var bin = Place("bin", -7, floor);
        bin.Add(new KeepsInSight { margin = 0.75f });
        bin.Add(new Collider { Centre = new(0, 0.7f), Size = new(1.1f, 1.5f) });
        Picture("back", look.Only("back"), order: 20, parent: bin);
        Picture("front", look.Only("front"), order: 22, parent: bin);
        var lid = Place("lid", -0.52f, 1.28f, bin);
        Picture("look", look.Only("lid"), 0.52f, -1.28f, 22, parent: lid);
        return (bin.Add(new Urn1 { lid = lid }), Place("into the bin", 0, 0.7f, bin));
    }

    Node BuildOfficer(BagsController1 bags, Node track)
    {
        var officer = ClassicPeople.Add<Dog1>(Place("officer", 5.2f, floor), "customs_dog", 26, facesLeft: true);
        officer.Node.Add(new KeepsInSight { margin = 2.9f });
        officer.Hooks.Remove("idle");
        officer.Hooks["talk"] = () => new DogIdleBehaviour1();
        var figure = officer.Node.Need<FigureRenderer>();
        officer.Node.Add(new DogTakeBagEvents1 { bags = bags, transformOfDogsHand = figure.Bone("hand_far"), transformOfTrack = track });
        var animator = officer.Node.Need<Animator>();
        animator.States["fright"] = new() { Seconds = 1.5f, Next = "idle", OnEnter = () => figure.Play("fright", loop: false) };
        animator.States["duck"] = new() { Seconds = 1.2f, Next = "idle", OnEnter = () => figure.Play("duck", loop: false) };
        animator.On("Fright", "fright").On("FrightParrot", "duck");
        return officer.Node;
    }

    /// <summary>The unpacked bag. Between its two halves a find looks out.</summary>
    Template<BagOnTable1> OpenBag => new("open bag", node =>
    {
        node.Place = new(-2, table);
        Picture whole = "game/classic/art/open_bag";
        var look = Picture("look", whole, order: 32, parent: node);
        look.Size = 0.63f;
        look.Add(new AnswersTap());
        return node.Add(new BagOnTable1
        {
            look = look.Need<Sprite>(),
            front = Picture("front", whole.Only("front:open"), order: 34, parent: look).Need<Sprite>(),
            find = Picture("find", Art("sword_in_bag"), order: 33, parent: node).Need<Sprite>(),
        });
    });

    Template<Character1> Lizard => Pet<Lizard1>("lizard", waits: 0.5f);
    Template<Character1> Parrot => Pet<Parrot1>("parrot", waits: 1.5f);

    /// <summary>It looks out of the bag on the table; the story leads it on.</summary>
    /// <param name="waits">Seconds from the cue to the hop.</param>
    Template<Character1> Pet<T>(string animal, float waits) where T : Character1, new() => new(animal, node =>
    {
        const float inBag = 0.5f, size = 1.2f;
        node.Place = new(-2.1f, table + 0.54f);
        var place = Place("body", 0, inBag, node);
        place.Size = size;
        place.Add(new Collider { Centre = new(0, 0.4f), Size = new(1, 0.9f) });
        place.Add(new AnswersTap());
        place.Stirs(3);      // its future is talked over for long
        var puppet = place.Add(new Puppet(animal) { Order = 33 });
        AnimatedState Plays(string movement) => new() { Loop = true, OnEnter = () => puppet.Play(movement) };
        void Hop(float t) => place.LocalPosition = new(0, inBag * (1 - Math.Clamp((t * (waits + 0.4f) - waits) / 0.3f, 0, 1)), 0);
        void Fly(float t)
        {
            place.LocalPosition = new(0, 0.5f * t, 0);
            place.Size = size - 0.4f * t;
        }
        node.Add(new Animator
        {
            First = "idle",
            States = new()
            {
                ["idle"] = Plays("Idle"),
                ["hop"] = new() { Seconds = waits + 0.4f, Next = "idle", Show = Hop, Events = [(waits - 0.15f, () => puppet.Play("Jump", loop: false))] },
                ["off"] = animal == "parrot" ? new() { Seconds = 3.3f, Show = Fly, OnEnter = () => puppet.Play("JumpFromTable") } : Plays("JumpFromTable"),
                ["run"] = Plays("JumpToOfficer"),
            },
        }.On("Jump", "hop").On("JumpFromTable", "off").On("JumpToOfficer", "run").On("ToIdle", "idle"));
        return node.Add(new T());
    });
}
