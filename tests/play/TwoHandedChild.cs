namespace Tests;

/// <summary>A child that plays with both hands at once, and now and then lets one lie. After a minute it begins to copy the hand that helps.</summary>
sealed class TwoHandedChild(World world, int seed, bool taps)
{
    readonly CopyingChild calm = new(world, seed, isClumsy: true, taps);
    readonly Finger eyes = new(world);
    readonly Random random = new(seed);
    readonly Vector2?[] hands = new Vector2?[2];        // where they lie

    public bool DoSomething()
    {
        bool isCalm = Time.RealNow > 60;
        for (int hand = 0; hand < hands.Length; hand++)
            if (isCalm) Lift(hand);
            else if (random.Next(2) == 0) Move(hand);
        if (isCalm) return calm.DoSomething();
        eyes.Wait(random.Next(3) == 0 ? 1.5 : 0.05);
        return true;
    }

    void Move(int hand)
    {
        var to = Somewhere();
        if (hands[hand] is not { } from) world.Input.PointerDown(hand + 1, to.X, to.Y);
        else if (random.Next(3) == 0)
        {
            Lift(hand);
            return;
        }
        else
            for (int i = 1; i <= 8; i++)
            {
                var now = Vector2.Lerp(from, to, i / 8f);
                world.Input.PointerMove(hand + 1, now.X, now.Y);
                eyes.Wait(0.03);
            }
        hands[hand] = to;
    }

    void Lift(int hand)
    {
        if (hands[hand] is not { } place) return;
        world.Input.PointerUp(hand + 1, place.X, place.Y);
        hands[hand] = null;
    }

    /// <summary>Mostly on a thing, never on a control: those lead away. In pixels of the window.</summary>
    Vector2 Somewhere()
    {
        var view = world.Screen.View;
        var things = world.Colliders.All;
        var place = things.Count > 0 && random.Next(4) > 0
            ? eyes.PointOf(things[random.Next(things.Count)].Node) : new(random.Next((int)view.Width), random.Next((int)view.Height));
        world.Input.Under(place, out bool isControl);
        return isControl ? default : new(place.X, view.Height - place.Y);
    }
}
