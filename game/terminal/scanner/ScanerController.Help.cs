using Brask;
using Brask.Extenders;

namespace Scaner;

/// <summary>
/// The scanner as a drag-and-drop game: while a level of it runs, things can be dropped onto a parcel's place, and what
/// is wanted pulses when nothing right has happened for a while.
/// </summary>
public sealed partial class ScanerController
{
    const float patience = 10, calming = 0.5f;
    const string boxPlace = "BagParent";

    readonly TransferableProp<Action?> _userSelectedRightStuff = new(() => { }), _userSelectedWrongStuff = new(() => { });
    Node? pulsingObject;
    System.Numerics.Vector2 pulsingObjectDefaultScale;
    Routine? pulse;

    void PrepareHelp()
    {
        var judge = HelpByTimeIfUserDontDoRightAction.GetNewInstance(_userSelectedRightStuff, _userSelectedWrongStuff, patience);
        judge.OnGiveUserHelp.Add(this, StartHelp);
        judge.OnTakeHelpBackFromUser.Add(this, StopHelp);
        OnItemTaken.Add(this, DragGame_OnItemTaken);
        OnDropCorrect.Add(this, drop => OnDropItem(drop.Element, drop.Parent));
    }

    void DragGame_OnItemTaken(DragGame_Child child)
    {
        AudioController.PlaySound(click);
        _userSelectedRightStuff.Value.InvokeSafe();
    }

    /// <summary>A forbidden thing is always right; for the parcel that cannot be looked through it must be the one in it.</summary>
    public override bool CheckIsDropCorrect(DragGame_Parent? hit2, Node? hit)
    {
        dragItemState = DragItemState.none;
        if (hit2 == null || hit?.Get<DragGame_Child>() is not { } child) return false;
        if (hit.Get<Box>() is { } parcel)
        {
            if (hit2.Node.Name != boxPlace) return false;
            dragItemState = DragItemState.package;
            if (CurrentBox is { hasRestricted: true } current)
            {
                (lastBox, game, game2plus) = (current, false, false);       // it flies back, and the search ends
                return false;
            }
            if (parcel.number >= 2) ParcelPile.instance!.spawnedBoxes[parcel.number - 2].Node.Need<Collider>().Enabled = true;      // it lay on that one
            return true;
        }
        if (CurrentBox is { IsHidden: true } box ? child.item != box.restrictedItem : !child.restricted) return false;
        dragItemState = DragItemState.item;
        return true;
    }

    void OnDropItem(DragGame_Child child, DragGame_Parent parent)
    {
        AudioController.Play("Throw", "korobka").Start();
        Run(MoveToCorrectPlace(child.Node, parent.Node));
        if (child.Get<Box>() is { } box) (lastBox, currentBox) = (currentBox, box);
    }

    public override IEnumerator MoveToCorrectPlace(Node from, Node to)
    {
        StopHelp();
        yield return 0.7f;
        from.Need<DragGame_Child>().SetTemp__OrderInLayer(300);
        yield return Glide(from, () => to.Place, 0.005f, pull: 8);
        game2plus = false;
    }

    public void StartHelp()
    {
        StopHelp();
        pulsingObject = CurrentBox is { IsHidden: true } box
            ? PanelAlign.GetPanel(restrictedPanel)?.Node.GetAll<DragGame_Child>().FirstOrDefault(c => c.item == box.restrictedItem)?.Node ?? Node.Scene.All<OkButton>().FirstOrDefault()?.Node
            : CurrentBox?.Restricted?.Node ?? ParcelPile.instance?.spawnedBoxes.Find(b => b.Alive() && b.Node.Need<Collider>().Enabled)?.Node;
        if (pulsingObject == null) return;
        pulsingObjectDefaultScale = pulsingObject.Scale;
        pulse = Run(TransformInstruments.PulseEternally(pulsingObject));
    }

    public void StopHelp()
    {
        pulse?.Stop();
        if (pulsingObject.Alive()) Run(pulsingObject.ScaleOverSeconds(pulsingObjectDefaultScale, calming));
        pulsingObject = null;
    }
}
