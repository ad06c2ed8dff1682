using Game.FingerTutorials;

namespace Airport.FamilyXray;

/// <summary>One kind of thing in the suitcase.</summary>
/// <param name="index">Its number among the harmless or among the forbidden things.</param>
/// <param name="spriteElementPanel">The pale picture that waits for it on the panel.</param>
/// <param name="voice">What Loffa calls it; null: nobody names it.</param>
public sealed record SuitcaseElement(int index, Picture spriteElementPanel, Template<DraggableObject> thing, string? voice = null);

/// <summary>
/// The unpacking: six times a thing hops out of the suitcase, and the child brings it to its picture. The last one must
/// not fly, and that has a story.
/// </summary>
public sealed class GameXrayController : Component
{
    const int turns = 6;
    const float slide = 0.5f;
    const string flies = "Zvyk zaleta";
    static readonly Vector2 panelIsHere = new(-1, 31), panelIsAway = new(-1, 210);

    public required PersonBase _wumpo, _dog;
    public required SuitcaseElement[] things, thingsRed;
    /// <summary>The four pictures; each lies in a cell.</summary>
    public required Node[] forpanel;
    public required Node panelFromObject, miniGame, oneObject;
    public required Picture redpanel;
    public required Animator smoke;

    readonly List<SuitcaseElement> previousElements = [];
    /// <summary>Things that found their pictures.</summary>
    public int passing { get; private set; }
    /// <summary>What is to be dragged now, and where to.</summary>
    public (DraggableObject Thing, Node Slot)? current { get; private set; }
    WrongAnswer wrong = null!;

    protected override void OnStart()
    {
        ConveyorController.instance!.StartBaggageCheck.Add(this, StartCheck);
        panelFromObject.NeedFrame().Position = panelIsAway;
        var help = Node.Add(new ShowsNextStep { next = DragNext, patience = 3 });
        wrong = new() { say = () => AudioController.PlaySound(flies), wish = () => { Ask(); help.ShowNow(); }, softly = flies };
    }

    public void StartCheck() => Run(Unpack());

    void Ask() => _wumpo.StartSaying(AnimatorState.Idle_talk, null, "pp - put each thing on its picture");

    IEnumerator Unpack()
    {
        SuitcaseElement element;
        do
        {
            smoke.Play("puff");
            AudioController.PlaySound("coup");
            yield return 0.3f;
            element = NewMetod(passing == turns - 1 ? thingsRed : things);
            yield return 0.2f;
            panelFromObject.FrameTo(panelIsHere, slide);
            if (passing == 0) Ask();
            var asking = Run(AskingAgain.With(Ask));
            yield return Wait.Until(() => current == null);
            asking.Stop();
            PersonStories.SilenceEverybody();

            if (element.voice != null) _wumpo.StartSaying(AnimatorState.Idle_talk, null, element.voice);
            bool isLast = ++passing == turns;
            yield return isLast ? 1 - slide : 1;
            yield return panelFromObject.FrameTo(panelIsAway, slide);
            if (isLast) break;
            if (passing == turns - 1) RedCoolr();
        }
        while (true);
        miniGame.On = false;
        PersonController.instance!.StartCutScene(element.index);
    }

    /// <summary>Four pictures, none of which was wanted before, and one of the things hops out.</summary>
    SuitcaseElement NewMetod(SuitcaseElement[] from)
    {
        SuitcaseElement[] unused = [.. from.Except(previousElements)];
        if (unused.Length < forpanel.Length) unused = [.. from];
        Chance.Shuffle(unused);
        foreach (var (slot, shown) in forpanel.Zip(unused)) slot.Need<Image>().Picture = shown.spriteElementPanel;
        int wanted = Chance.Below(Math.Min(forpanel.Length, unused.Length));
        previousElements.Add(unused[wanted]);
        HopOut(unused[wanted].thing.Copy(oneObject), forpanel[wanted]);
        return unused[wanted];
    }

    void HopOut(DraggableObject thing, Node slot)
    {
        current = (thing, slot);
        float size = thing.Node.Size;
        thing.Node.Size = 0.3f * size;
        thing.Node.SizeTo(size, 0.4f).With(Eases.OutBack);
        thing.AddTarget(slot);
        thing.Belongs = () => slot.Place;
        thing.OnStayOnPlace.Add(this, _ => SupermegaAction(thing, slot));
        thing.OnMissPlace.Add(this, wrong.Give);
        thing.OnMouseBDown.Add(this, ReactionOnItem);
    }

    /// <summary>It has found its picture, which shines in its colours now.</summary>
    void SupermegaAction(DraggableObject thing, Node slot)
    {
        slot.Need<Image>().Picture = thing.Node.Need<Sprite>().Picture;
        slot.GoldStars().Play();
        AudioController.PlaySound("Richagi");
        thing.Node.Destroy();
        current = null;
    }

    /// <summary>Both look what it is, at the first touch.</summary>
    void ReactionOnItem()
    {
        current!.Value.Thing.OnMouseBDown.Remove(ReactionOnItem);
        _wumpo.Play(AnimatorState.React_1);
        Run(_dog.Do(AnimatorState.React_2, AnimatorState.Idle));
    }

    /// <summary>The last thing must not fly: one sees it by the cells.</summary>
    void RedCoolr()
    {
        foreach (var slot in forpanel) slot.Parent!.Need<Image>().Picture = redpanel;
    }

    IEnumerator? DragNext(FingerSkeleton hand) => current is var (thing, slot) && thing.state != DraggableObjectState.Installed ? hand.Drag(thing.Node, slot) : null;
}
