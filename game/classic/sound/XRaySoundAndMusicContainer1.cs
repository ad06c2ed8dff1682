namespace Airport.Classic;

/// <summary>The customs check: the officer (co), Loffa (hp), and the names of all things (pp).</summary>
public sealed class XRaySoundAndMusicContainer1 : ASoundsHolder1
{
    protected override void Loadsounds() => AddSounds(
        ("OtherButton", "sounds/GamesWithBag/other_button"), ("ScanerOn", "sounds/GamesWithBag/scaner_on"), ("Bag", "sounds/GamesWithBag/bag"),
        ("WinScaner", "sounds/GamesWithBag/win_scaner"), ("TapBag", "sounds/GamesWithBag/tap_bag"), ("Wrong", "sounds/GamesWithBag/wrong"),
        ("Right", "sounds/GamesWithBag/right"), ("ScanerList", "sounds/GamesWithBag/scaner_list"), ("Alarm", "sounds/XRayNew/alarm"));

    // a thing is asked for by the name of its picture; the clock and the car are written with a Cyrillic С there
    protected override void LoadVoices(string languagePrefix) => AddVoices(
        ("BeReadyToGetCustomscontrol", "/XRayNew/co-1"), ("EverythingAllRightHere", "/XRayNew/co-2"), ("LuggageSeemsToBeSuspicious", "/XRayNew/co-3"),
        ("PirateSwordInHere", "/XRayNew/co-4"), ("IsItGun", "/XRayNew/co-6"), ("RealPirateHere", "/XRayNew/co-7"), ("BottleOfWater", "/XRayNew/co-9"),
        ("YouCanHaveWaterOnPlane", "/XRayNew/co-10"), ("WhatIsIt", "/XRayNew/co-12"), ("ItCantFlyWithYou", "/XRayNew/co-13"),
        ("WithMe", "/XRayNew/co-14"), ("ItCanLiveWithMe", "/XRayNew/co-15"), ("AllRight", "/XRayNew/co-5"),
        ("EverythingAllRightLaught", "/XRayNew/co-8"), ("CustomControlIsDone", "/XRayNew/co-18"), ("LetUnpackOurThings", "/XRayNew/hp-19"),
        ("saberOfPirat", "/XRayNew/hp-21"), ("pistole", "/XRayNew/hp-22"), ("bottleThree", "/XRayNew/hp-23"), ("lizard", "/XRayNew/hp-24"),
        ("parrot", "/XRayNew/hp-25"), ("alarmСlock", "/XRayNew/pp - alarm clock - "), ("ball", "/XRayNew/pp - ball - "),
        ("bear", "/XRayNew/pp - bear - "), ("binoculars", "/XRayNew/pp - binoculars - "), ("camera", "/XRayNew/pp - camera - "),
        ("markers", "/XRayNew/pp - coloring pens - "), ("dress", "/XRayNew/pp - dress - "), ("hat", "/XRayNew/pp - hat - "),
        ("laptop", "/XRayNew/pp - laptop - "), ("necklace", "/XRayNew/pp - necklace - "), ("newspaper", "/XRayNew/pp - newspaper - "),
        ("notebook", "/XRayNew/pp - notebook - "), ("panama", "/XRayNew/pp - panama - "), ("passports", "/XRayNew/pp - passports - "),
        ("phone", "/XRayNew/pp - phone - "), ("rubberRing", "/XRayNew/pp - rubber ring - "), ("ship", "/XRayNew/pp - ship - "),
        ("shoes", "/XRayNew/pp - shoes - "), ("shorts", "/XRayNew/pp - shorts - "), ("shovel", "/XRayNew/pp - shovel - "),
        ("suit", "/XRayNew/pp - suit - "), ("sunglasses", "/XRayNew/pp - sunglasses - "), ("swimsuit", "/XRayNew/pp - swimsuit - "),
        ("towel", "/XRayNew/pp - towel - "), ("toyСar", "/XRayNew/pp - toy car - "), ("umbrella", "/XRayNew/pp - umbrella - "),
        ("OurSwordIsnotReal", "/XRayNew/hp-26"), ("JiIsAPirate", "/XRayNew/hp-27"), ("AlmostReal", "/XRayNew/hp-28"),
        ("YesOfficer", "/XRayNew/hp-29"), ("SorryOfficer", "/XRayNew/hp-30"), ("IDrinkItHere", "/XRayNew/hp-31"), ("ThisIs", "/XRayNew/hp-20"),
        ("WhatAPity", "/XRayNew/hp-34"), ("WeBringItBack", "/XRayNew/hp-35"), ("WouldYouLikeToLiveWithOfficer", "/XRayNew/hp-36"),
        ("OurPetLikesYou", "/XRayNew/hp-37"), ("ThankYouUncleOfficer", "/XRayNew/hp-38"), ("StartPhraseProfession", "/XRayNew/hp-9"));
}
