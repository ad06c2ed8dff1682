using SkiaSharp;
using ZUB.Audio;

namespace Airport.VehicleService.Painting;

/// <summary>The spray gun. While a finger holds it, paint lands a little in front of its nozzle.</summary>
public sealed class SprayController : SpriteTouchHandler
{
    const float FlyTime = 2, HandWidth = 1.5f;

    public required Sprite streamColor, cup;
    public required Node invisiblePoint, visiblePoint, pointToPaint;
    /// <summary>Half the width of a stroke, in units.</summary>
    public float brush = 0.75f;

    PlayingSound _sprayingSound = PlayingSound.Empty;
    ObjectToPaint? mask;
    Vector2 last;
    /// <summary>It has arrived, and can be taken.</summary>
    public bool activateSpray { get; private set; }

    public SprayController()
    {
        dragOnTouch = keepsGrip = true;
        takenSound = null;
        speed = 8;
        Belongs = () => mask is { IsImageShown: false } ? mask.Forgotten(pointToPaint!.Place) + Node.Place - pointToPaint.Place : null;
    }

    public void ShowSpray() => FlyTo(visiblePoint).OnDone(() =>
    {
        Opens(true);
        World.Current.Input.HandOver(Node);
    });

    public void HideSpray()
    {
        Opens(false);
        stopPainting();
        FlyTo(invisiblePoint);
    }

    /// <summary>A finger anywhere calls it: children rub the car itself.</summary>
    void Opens(bool value)
    {
        activateSpray = value;
        Node.Need<Collider>().Reach = value ? Collider.Anywhere : Collider.Near;
    }

    Tween FlyTo(Node place) => Node.MoveTo(place.Place, FlyTime).With(Eases.InOutSine);

    public void SetMaskSpray(ObjectToPaint mask) => this.mask = mask;

    /// <summary>The stream is paler than the paint, or nobody would see it in front of what is fresh.</summary>
    public void SetColorPaintStream(SKColor colour)
    {
        streamColor.Picture = streamColor.Picture!.Tinted(NodeTweens.Mix(colour, SKColors.White, 0.5f));
        cup.Picture = cup.Picture!.Tinted(colour);
    }

    public override void TouchStart(Touch gesture)
    {
        if (!activateSpray) return;
        base.TouchStart(gesture);
        _sprayingSound.Stop();
        _sprayingSound = AudioController.Play("Spraying").Loop(true).Start();
        last = pointToPaint.Place;
    }

    public override void TouchUp(Touch gesture)
    {
        if (!follow) return;
        base.TouchUp(gesture);
        stopPainting();
    }

    void stopPainting()
    {
        follow = false;
        _sprayingSound.Stop();
    }

    // after the finger has moved it, so that the paint is there in the same frame
    protected override void OnLateUpdate()
    {
        // to a finger that has waited elsewhere it glides
        if (grip.Length() > HandWidth) grip *= 1 - Math.Min(1, 6 * Time.Delta);
        streamColor.Node.Size = follow ? Chance.Range(0.66f, 0.8f) : 0;
        if (!follow) return;
        var now = pointToPaint.Place;
        mask?.Spray(last, now, brush);
        last = now;
    }
}
