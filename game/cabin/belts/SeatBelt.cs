using Airport.Cabin;

namespace Airport.Belts;

static class SeatBelt
{
    /// <summary>When the movement "fasten_belt" has the belt in its hands; it clicks after a second.</summary>
    const float taken = 0.4f;
    /// <summary>So far each half comes from.</summary>
    const float apart = 0.35f;

    /// <summary>A belt that hangs open over the armrest, yellow, to be seen from afar. "Belt" closes it over the lap.</summary>
    public static Animator AddBelt(this CabinSeat seat)
    {
        var belt = seat.Lap.AddChild("belt");
        Node Part(string group, int above) => seat.Part(group, new Picture("game/cabin/belts/art/seat_belt").Only(group), CabinSeat.Passenger + above, belt).Node;
        Node open = Part("open", 6), back = Part("half-back", 1), front = Part("half-front", 2);
        back.On = front.On = false;

        void Close(float t)
        {
            bool inHands = t >= taken;
            (open.On, back.On, front.On) = (!inHands, inHands, inHands);
            float gap = apart * (1 - Eases.OutQuad(Math.Max(0, t - taken) / (1 - taken)));
            (back.LocalPosition, front.LocalPosition) = (new(-gap, 0, 0), new(gap, 0, 0));
        }
        return seat.Node.Add(new Animator { First = "open", States = new() { ["open"] = new(), ["closed"] = new() { Show = Close } } }.On("Belt", "closed"));
    }
}
