namespace ZUB;

/// <summary>
/// Every scene the game knows by name; the name of a value is the name of its scene, and its number is saved: new ones go
/// to the end. Only those with a line of their own have a scene; the others are old names that saved values may hold.
/// <see cref="SceneBook.IsBuilt(Scenes)"/> tells which.
/// </summary>
public enum Scenes
{
    None, ZUB_Splash, HomeADSBox,
    /// <summary>The book of the story, which opens its chapters.</summary>
    MainMenu,
    NewAdsDemo,
    /// <summary>The question for a rating, to grown-ups.</summary>
    RateMeScene,
    /// <summary>Story: the lottery ticket.</summary>
    Scene1,
    /// <summary>Story: the scratch card, and where the trip goes.</summary>
    Scene2,
    /// <summary>Story: the family packs.</summary>
    Scene3,
    /// <summary>Story: the drive to the airport.</summary>
    Scene4,
    /// <summary>Story: the check of the bags. The map knows the parcel scanner by this name, too.</summary>
    Scene5,
    /// <summary>Story: the run to the plane.</summary>
    Scene6_1,
    /// <summary>The take-off, after the cockpit; in the story, too.</summary>
    Scene6_2,
    /// <summary>Story: the flight over the map of the world.</summary>
    Scene7,
    /// <summary>Baggage claim; in the story, too.</summary>
    Scene8,
    /// <summary>Story: the photo at the place that was won.</summary>
    Scene9,
    /// <summary>Passport control; in the story, too.</summary>
    Scene10,
    BuildSceneToTovik, LoadDevelopScene,
    /// <summary>The way into the duty-free shop.</summary>
    DutyFree,
    /// <summary>The way out of the shop and to the plane.</summary>
    DutyFreeCharacterBoughtItem,
    /// <summary>In the shop: somebody wishes for a thing.</summary>
    DutyFreeMiniGame,
    /// <summary>The older till with the card machine, for children from five.</summary>
    DutyFreePayCardMiniGameFivePlus,
    /// <summary>The till, for the card.</summary>
    DutyFreePayCardMiniGameTwoPlus,
    /// <summary>The older till with more money than is needed, for children from five.</summary>
    DutyFreePayMoneyMiniGameFivePlus,
    /// <summary>The till, for notes and coins.</summary>
    DutyFreePayMoneyMiniGameTwoPlus,
    /// <summary>Boarding: everybody finds a seat.</summary>
    PassengerSeatingMiniGame,
    SecurityBelts,
    /// <summary>The safety briefing in the cabin.</summary>
    SecurityMeasures,
    /// <summary>The film that the briefing shows.</summary>
    SecurityMeasuresTvClip,
    /// <summary>Open belts are fastened.</summary>
    SecurityTwo,
    /// <summary>The cockpit before the flight.</summary>
    PreflightInspection,
    /// <summary>The plane is looked at from outside.</summary>
    PreflightInspectionPlaneGeneralView,
    PreflightInspectionPlaneTakeOff,
    /// <summary>Lunch on board.</summary>
    FeedPassengers,
    /// <summary>Passengers call for a blanket, a doll, a glass of milk.</summary>
    HarmfulClient,
    MiniGameWithBags,
    /// <summary>The ticket office, the first game of the map.</summary>
    Menu,
    /// <summary>Check-in: bags go onto the belt.</summary>
    Game1Remade,
    /// <summary>The classic customs.</summary>
    XRay,
    Map,
    /// <summary>The title, with the button to play.</summary>
    MainScene,
    /// <summary>Flight control: planes are led to their landing places.</summary>
    FlightControl,
    Purchase,
    /// <summary>The map: the airfield with its ring of signs.</summary>
    MapNew,
    Refill,
    /// <summary>A plane gets a new wheel.</summary>
    TireService,
    /// <summary>The car wash.</summary>
    WashCar,
    Tuning,
    /// <summary>The paint shop.</summary>
    Painting,
    /// <summary>The workshop, where engines are mended.</summary>
    Workshop,
    /// <summary>The family's suitcases are x-rayed.</summary>
    XRayTwo,
    MenuNew, PreflightBaggageControl, PassengerSeats, Security, SecurityTvClip, PassengerBelts, PassengerFeed,
    PassengerStuff, PassportControl, CockpitPreflightInspection, PlanePreflightInspection, PlaneDeparture,
    PostflightBaggageControl, DutyFreeEntry, DutyFreeBuying, DutyFreeCardPayment, DutyFreeCashPayment, DutyFreeExit,
    /// <summary>The cabin is cleaned after a flight.</summary>
    CleanService,
    /// <summary>The parcel scanner.</summary>
    Scaner,
    /// <summary>Story: the family dresses for the trip.</summary>
    ShopScene,
    /// <summary>Classic film: the plane takes off.</summary>
    ClassicTakeOff,
    /// <summary>Classic film: the plane is in the air.</summary>
    ClassicFlight,
    /// <summary>Classic film: the plane lands.</summary>
    ClassicLanding,
    /// <summary>Classic film: the family arrives.</summary>
    ClassicArrival,
    /// <summary>Classic film: the family under the name of the game.</summary>
    ClassicLogo,
    /// <summary>The classic packing.</summary>
    ClassicPacking,
    /// <summary>The classic choice of a bag.</summary>
    ClassicBagChoosing,
    /// <summary>The classic passport desk.</summary>
    ClassicPassportDesk,
}

/// <summary>Marks a field that holds the name of a scene.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SceneNameAttribute : Attribute;
