using Brask.Extenders;
using static Airport.Classic.Cues;

namespace Airport.Classic;

/// <summary>The big map: nine places, and the first one that is tapped is the choice.</summary>
public sealed class MapController1 : Component
{
    static readonly Living<MapController1> instanse = new();
    public static MapController1? Instanse => instanse.Value;

    public required TapsInWorld[] pins;
    Animator anim = null!;
    bool isClicked;

    public string CurrentCountry { get; private set; } = "";

    protected override void OnWake()
    {
        instanse.Value ??= this;
        anim = Node.Need<Animator>();
        foreach (var pin in pins) pin.OnTap.Add(this, () => OnClick(pin.Node.Name));
        Listen("BigMapActivate", Activate, this);
        Node.On = false;
    }

    public void Activate()
    {
        Node.On = true;
        AdsManager.HideSmallBanner();
        Speak("TodayWellFly");
        PlayPaperSound();
        var pin = Chance.Of(pins).Node;
        Node.Add(new ShowsNextStep { next = hand => isClicked ? null : hand.Tap(pin), patience = 8 });
        Run(AskingAgain.With(() => { if (!isClicked) Speak("TodayWellFly"); }));
    }

    static void PlayPaperSound() => AudioController.PlaySound("Ramka i karta");

    public void OnClick(string name)
    {
        if (isClicked) return;
        isClicked = true;
        ChosenCountryAndGameModeContainer1.chosenCountry = CurrentCountry = name;
        SceneObjectExtender.FindActive("map")?.DestroyIfExist<OnLittleMapClick1>();
        anim.Trigger("HideMap");
        PlayPaperSound();
        Raise(TypeOfPaimentContainer1.IsMoneyChosen() ? "SetPrice" : "SetShortChange", name);
    }

    /// <summary>It is rolled up: Loffa says where they fly.</summary>
    public void EndHiding()
    {
        Raise("NowDogCan'tProposeTicket");
        Node.On = false;
        AdsManager.ShowSmallBanner();
        LetLoffaSpeak(CurrentCountry);
        Node.Destroy();
    }
}
