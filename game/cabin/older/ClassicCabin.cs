namespace Airport.Cabin;

/// <summary>The cabin of the classic games: everybody leans back, in a seat of another colour.</summary>
static class ClassicCabin
{
    const float lean = 13;

    public static (CabinSet Cabin, PersonBase[] Passengers) Build(Vector2 place, string windows)
    {
        var cabin = new CabinSet(place, windows, far: "Salon/Character_MG", close: CabinSet.AisleLayer, kavuk: CabinSet.OlderKavuk);
        foreach (var seat in cabin.Seats) seat.LeanBack(lean);
        var passengers = cabin.SeatOlderTravellers();
        cabin.Root.Add(new SeatList { seats = cabin.Seats, passengers = passengers });
        return (cabin, passengers);
    }

    /// <summary>Each seat gets the colour that was handed on. Who does not fly along stays away.</summary>
    sealed class SeatList : Component
    {
        public required CabinSeat[] seats;
        public required PersonBase[] passengers;

        protected override void OnWake()
        {
            var list = CroossSceneData.For(seats.Length);
            for (int i = 0; i < seats.Length; i++) passengers[i].Node.On = list.Any(d => d.id == i);
            foreach (var data in list)
                if (data.id < seats.Length) seats[data.id].Paint(data.color.Seen());
        }
    }
}
