namespace Airport.Classic;

/// <summary>The ticket hall: Loffa (hp) and the dog at the counter (csh).</summary>
public sealed class MenuSoundAndMusicContainer1 : ASoundsHolder1
{
    protected override void Loadsounds() => AddSounds(
        ("ButtonTerminal", "sounds/Menu/terminal_button"), ("BillCount-1", "sounds/Menu/BillCount_1"), ("BillCount-2", "sounds/Menu/BillCount_2"),
        ("BillCount-3", "sounds/Menu/BillCount_3"), ("CoinDrop-1", "sounds/Menu/CoinDrop_1"), ("CoinDrop-2", "sounds/Menu/CoinDrop_2"),
        ("CoinDrop-3", "sounds/Menu/CoinDrop_3"), ("StartButton", "sounds/Menu/start_button"), ("CameraZoom", "sounds/camera_zoom"),
        ("Start", "sounds/start"), ("OtherButton", "sounds/GamesWithBag/other_button"));

    protected override void LoadVoices(string languagePrefix) => AddVoices(
        ("TodayWellFly", "/Menu/hp-2"), ("Holliwood", "/Menu/hp-3"), ("Cyprus", "/Menu/hp-4"), ("Mexico", "/Menu/hp-5"),
        ("UnitedArabEmirates", "/Menu/hp-6"), ("Thailand", "/Menu/hp-7"), ("SriLanka", "/Menu/hp-8"), ("Egypt", "/Menu/hp-9"),
        ("Miami", "/Menu/hp-11"), ("Hawaii", "/Menu/hp-12"), ("WePayCash", "/Menu/hp-13"), ("WePayCreditCard", "/Menu/hp-14"),
        ("BuyTicketToSecond", "/Menu/csh-1"), ("BuyTicketTo", "/Menu/csh-2"), ("GreatChoice", "/Menu/csh-3"), ("PayAllCash", "/Menu/csh-4"),
        ("EnterPinCode", "/Menu/csh-5"), ("YourTickets", "/Menu/csh-6"));
}

/// <summary>The passport desk. Its officer listens for "gf-2", so the files keep their names.</summary>
public sealed class PassportControlSoundAndMusicContainer1 : ASoundsHolder1
{
    protected override void Loadsounds() => AddSounds(
        ("OtherButton", "sounds/GamesWithBag/other_button"), ("Tap", "Sounds/GamesWithBag/other_button"), ("Tap-2", "Sounds/GamesWithBag/tap_bag"),
        ("Win", "Sounds/GamesWithBag/win_baggage"), ("Win-2", "Sounds/GamesWithBag/win_scaner"));

    protected override void LoadVoices(string languagePrefix) => AddVoices(
        ("GoThroughPassportControl", "/PassportControl/gf-1"), ("PresentYourPassport", "/PassportControl/gf-2"),
        ("NotYourPassport", "/PassportControl/gf-3"), ("EverythingIsFine", "/PassportControl/gf-4"));
}
