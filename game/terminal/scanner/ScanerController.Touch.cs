namespace Scaner;

/// <summary>What a touch means.</summary>
public sealed partial class ScanerController
{
    /// <summary>So long a child sees what it has found.</summary>
    const float delight = 0.8f;

    protected override void OnUpdate()
    {
        UpdateHard();
        if (World.Current.Input is { WasPressed: true, IsOverControl: false } input) Raycasting(input.Touch);
    }

    void Raycasting(Touch? touch)
    {
        if (touch == null) return;
        if (touch.Pressed?.Get<DragGame_Child>() is { restricted: true } thing) Choose(thing);
        else if (CurrentBox is { } box && (!box.IsHidden || game2plus)
            && box.xRayItems.Find(i => i.Alive() && i.Node.Need<Sprite>().WorldBounds.Contains(touch.World)) is { } other)
        {
            other.Shake();
            if (tip != null) wrong.Give();
            else AudioController.PlaySound(notMe);
        }
    }

    void PressOk()
    {
        AudioController.PlaySound(click);
        if (dragItemState == DragItemState.item) return;        // what is found stays found
        dragItemState = DragItemState.package;
        okButtonPressed = true;
    }

    /// <summary>In the x-rays there is only one forbidden thing; of those on the tray only the right one counts.</summary>
    void Choose(DragGame_Child thing)
    {
        AudioController.PlaySound(click);
        if (CurrentBox is not { } box || dragItemState == DragItemState.item) return;
        if (box.IsHidden && thing.item != box.restrictedItem)
        {
            thing.Node.PunchAngle(12, 0.5f, swings: 4);
            return;
        }
        search?.Stop();
        restrictedBoxWasFound = true;
        dragItemState = DragItemState.item;
        thing.Node.PunchSize(0.3f, delight, swings: 3);
        thing.Node.Parent!.GoldStars().Play();
        lofa.Cheer();
    }
}
