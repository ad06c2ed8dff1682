using Owner = Airport.BaggageClaim.BaggageTypePostflightBaggageControl;

namespace Airport.BaggageClaim;

/// <summary>Baggage claim: suitcases ride past the family, and past two dreamy pandas.</summary>
[SceneContent(Scenes.Scene8, Folder = "terminal/baggage_claim")]
sealed class BaggageClaimScene : MiniGameScene
{
    public static readonly GameCard Card = new() { Scene = Scenes.Scene8, Level = 9, Coins = 25, Sign = "things/sign_claim" };

    // from back to front; everybody's suitcase lies between its owner and the next one
    const int plates = 6, suitcases = 8, flaps = 12, pandas = 20, family = 40, thoughts = 60;
    const float belt = 0.15f, floor = -4.6f;

    protected override void BuildGame()
    {
        Picture("hall");
        var strip = Picture("strip", Art("belt").Only("belt"), 0, belt, order: 4);
        Picture("belt", Art("belt").Without("belt"), 0, belt, order: 5);
        Flap("flap_left", -8.7f, hinge: 0.9f);
        Flap("flap_right", 8.7f, hinge: -0.9f);

        WumpoPersonPostflightBaggageControl[] members =
        [
            Member("father", PersonType.Papa, Owner.Father, -6.95f, height: 4.6f, family, margin: 1.5f),
            Member("mother", PersonType.Mama, Owner.Mother, -4.4f, height: 4.4f, family + 3, margin: 3.6f),
            Member("loffa", PersonType.Wumpo, Owner.Wumpo, -1.75f, height: 3.4f, family + 6),
            Member("kavuk", PersonType.Kavuk, Owner.Kavuk, 0.7f, height: 2.8f, family + 9),
        ];
        // just as many as the pandas can carry: with more, the family would wait long for its own
        var others = Enumerable.Range(1, 4).Select(i => Suitcase("bag_panda_" + i, Owner.Other));
        Add("Suitcases", new BaggagePoolPostflightBaggageControl { baggages = [.. members.Select(m => m.wumpoFamilyPersonBaggage), .. others] });

        Add("Game", new GamePostflightBaggageControlController
        {
            wumpoFamily = members,
            pandaFamily = [Panda("panda_mama", 4, pandas), Panda("panda_papa", 6.95f, pandas + 6)],
            // from behind one flap to behind the other; six plates are spread over it evenly
            conveyerPath = Places("belt", new(-9.6f, belt), new(9.5f, belt)),
            conveyerPlaces = 6, conveyerStrip = strip,
            conveyerPlaceTemplate = new("carrier", node =>
            {
                node.Add(new Sprite(Art("carrier_plate")) { Order = plates });
                return node.Add(new ConveyerPlacePostflightBaggageControl());
            }),
        });
    }

    /// <summary>Where the belt comes out of the wall, or goes back into it. Its strips hang from a bar.</summary>
    void Flap(string name, float x, float hinge)
    {
        const float bar = 1.95f;
        Picture(name, Art(name).Without("strips"), x, belt, flaps);
        var strips = Place(name + " strips", x + hinge, belt + bar);
        Picture("strips", Art(name).Only("strips"), -hinge, -bar, flaps, parent: strips);
        strips.Add(new Collider { Centre = new(0, -1), Size = new(0.2f, 1) });
        strips.Add(new SwingingStrips());
    }

    BaggagePostflightBaggageControl Suitcase(string name, Owner owner)
    {
        var picture = Art(name);
        if (owner == Owner.Other) return Picture(name, order: suitcases).Add(new BaggagePostflightBaggageControl { baggageType = owner });

        var node = Picture(name, picture.Without("badge"), order: suitcases);
        // a glow lies round the suitcase, so its picture shows that once more
        Node Glow(string colour) => Picture(colour, picture.With("glow:" + colour).Without("shadow", "badge"), order: suitcases + 1, parent: node);
        var (green, red) = (Glow("green"), Glow("red"));
        red.On = false;
        return node.Add(new BaggagePostflightBaggageControl
        {
            baggageType = owner, greenHighlighter = green, redHighlighter = red,
            badge = Picture("badge", picture.Only("badge"), order: suitcases + 1, parent: node),
        });
    }

    WumpoPersonPostflightBaggageControl Member(string name, PersonType type, Owner owner, float x, float height, int order, float margin = 1.1f)
    {
        var person = Person(name, type, x, floor, order);
        person.Node.Add(new KeepsInSight { margin = margin });
        // reaches up to the belt: who only taps helps, too, when a suitcase passes above its owner
        const float reach = belt - floor + 0.8f;
        person.Node.Add(new Collider { Centre = new(0, reach / 2), Size = new(1.8f, reach) });
        var cloud = Beside("wish of " + name, x, 1.45f, floor + height + 1.3f, margin);
        Picture("cloud", "controls/speech_cloud", order: thoughts, parent: cloud).Size = 0.55f;
        Picture("suitcase", Art("bag_" + name), 0, -0.37f, thoughts + 1, parent: cloud).Size = 0.66f;
        cloud.Add(new PopsUp());
        return person.Node.Add(new WumpoPersonPostflightBaggageControl
        {
            PersonBase = person, baggageType = owner, wishCloud = cloud,
            wumpoFamilyPersonBaggage = Suitcase("bag_" + name, owner),
            placeToPutBaggage = Beside("suitcase of " + name, x, -0.95f, floor - 0.1f, margin),
        });
    }

    PandaPersonPostflightBaggageControl Panda(string name, float x, int order)
    {
        const float ground = -4.2f, margin = 1.25f;
        var person = Person(name, PersonType.Josie, x, ground, order, facesLeft: true);
        person.Node.Add(new KeepsInSight { margin = margin });
        // reaches up to the suitcases that pass above its head
        person.Node.Add(new Collider { Centre = new(0, belt - ground + 0.4f), Size = new(0.6f, 0.8f) });
        return person.Node.Add(new PandaPersonPostflightBaggageControl
        {
            personBase = person, chanceToTakeBaggage = 26,
            placesToPutBaggage = [Beside("first place of " + name, x, 0.85f, ground - 0.2f, margin), Beside("second place of " + name, x, -0.95f, ground - 0.3f, margin)],
        });
    }

    /// <summary>A place that belongs to somebody at <paramref name="x"/>, and moves inwards together with them in a narrow window.</summary>
    Node Beside(string name, float x, float away, float y, float margin)
    {
        var place = Place(name, x + away, y);
        place.Add(new KeepsInSight { margin = Math.Max(0.8f, margin + (x < 0 ? away : -away)) });
        return place;
    }
}
