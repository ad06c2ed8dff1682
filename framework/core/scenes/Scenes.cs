namespace ZUB;

/// <summary>
/// Every scene the game knows by name; the name of a value is the name of its scene. Some of them are not built yet:
/// ask <see cref="SceneBook.IsBuilt(Scenes)"/>. The numbers are kept in saved values.
/// </summary>
public enum Scenes
{
    None, ZUB_Splash, HomeADSBox, MainMenu, NewAdsDemo, RateMeScene, Scene1, Scene2, Scene3, Scene4, Scene5,
    Scene6_1, Scene6_2, Scene7, Scene8, Scene9, Scene10, BuildSceneToTovik, LoadDevelopScene, DutyFree,
    DutyFreeCharacterBoughtItem, DutyFreeMiniGame, DutyFreePayCardMiniGameFivePlus, DutyFreePayCardMiniGameTwoPlus,
    DutyFreePayMoneyMiniGameFivePlus, DutyFreePayMoneyMiniGameTwoPlus, PassengerSeatingMiniGame, SecurityBelts,
    SecurityMeasures, SecurityMeasuresTvClip, SecurityTwo, PreflightInspection, PreflightInspectionPlaneGeneralView,
    PreflightInspectionPlaneTakeOff, FeedPassengers, HarmfulClient, MiniGameWithBags, Menu, Game1Remade, XRay, Map,
    MainScene, FlightControl, Purchase, MapNew, Refill, TireService, WashCar, Tuning, Painting, Workshop, XRayTwo,
    MenuNew, PreflightBaggageControl, PassengerSeats, Security, SecurityTvClip, PassengerBelts, PassengerFeed,
    PassengerStuff, PassportControl, CockpitPreflightInspection, PlanePreflightInspection, PlaneDeparture,
    PostflightBaggageControl, DutyFreeEntry, DutyFreeBuying, DutyFreeCardPayment, DutyFreeCashPayment, DutyFreeExit,
    CleanService, Scaner, ShopScene,
    ClassicTakeOff, ClassicFlight, ClassicLanding, ClassicArrival, ClassicLogo,
    ClassicPacking, ClassicBagChoosing, ClassicPassportDesk,
}
