/*
 * Runs the sponge as one routine at a time, held in way, while state decides what a finger may do.
 * A drag that touches a spot, or a call of GoClear, leads into CleaningAction, which takes the
 * spot off CleanManager's list and goes home through MoveToStartPos. A release that met no spot
 * goes straight home.
 */
namespace CleanService;

/// <summary>The sponge: it scrubs a spot that is tapped, or that it is dragged to, and comes home to its suds.</summary>
public sealed class Wash : Component, IPress, IDrag, IRelease
{
    public enum State { None, Cleaning, Wait, Dragged, MoveToBackWait, MoveToTrash }

    static readonly Living<Wash> instance = new();
    public static Wash? Instance => instance.Value;

    /// <summary>Its home.</summary>
    public required Node startPosition;
    /// <summary>Suds that fly while it scrubs.</summary>
    public required Particles dustParticle;

    const float HandWidth = 1.5f;

    State state = State.Wait;
    Vector2 grip;
    Routine? way;

    public State StateWash => state;
    /// <summary>
    /// Cleaning and MoveToTrash are left out, so a finger cannot interrupt them; the way home it
    /// can.
    /// </summary>
    bool IsFree => state is State.Wait or State.Dragged or State.MoveToBackWait;

    protected override void OnWake() => instance.Value = this;

    public void OnPress(Touch touch)
    {
        grip = Node.Place - touch.World;
        if (IsFar) OnDrag(touch);
    }

    /// <summary>A finger has waited somewhere else: the sponge glides to it.</summary>
    bool IsFar => grip.Length() > HandWidth;

    protected override void OnUpdate()
    {
        if (state != State.Dragged || !IsFar || World.Current.Input.Touch is not { } touch) return;
        // At 60 frames a second the gap shrinks by a tenth each frame until it is within
        // HandWidth. The cap keeps a frame longer than 1/6 s from throwing the sponge past the
        // finger.
        grip *= 1 - Math.Min(1, 6 * Time.Delta);
        OnDrag(touch);
    }

    public void OnDrag(Touch touch)
    {
        if (!IsFree || CleanManager.Instance is not { AreSpotsReady: true } game) return;
        // Otherwise a trip home would run on and set the state to Wait during the drag.
        way?.Stop();
        Tween.Kill(Node);
        state = State.Dragged;
        Node.Place = touch.World + grip;
        if (game.ListTrash.Find(s => s.Touches(Node)) is { } spot) Go(CleaningAction(spot));
    }

    public void OnRelease(Touch touch)
    {
        if (state == State.Dragged) Go(MoveToStartPos());
    }

    public void GoClear(Trash spot) => Go(MoveToTrashPos(spot));

    void Go(IEnumerator story)
    {
        way?.Stop();
        Tween.Kill(Node);
        way = Run(story);
    }

    IEnumerator MoveToTrashPos(Trash spot)
    {
        state = State.MoveToTrash;
        yield return Node.MoveTo(spot.Node.Place, 0.8f).With(Eases.InOutSine);
        yield return CleaningAction(spot);
    }

    IEnumerator CleaningAction(Trash spot)
    {
        state = State.Cleaning;
        Vector2 middle = spot.Node.Place;
        yield return Node.MoveTo(middle, 0.2f).With(Eases.OutCubic);
        dustParticle.Node.Place = middle;
        dustParticle.Play();
        Tween.Share(Node, t => Scrub(middle, t), 2.7f).With(Eases.Linear);
        spot.Node.Need<Sprite>().FadeTo(0, 2.7f).With(Eases.Linear);
        yield return 2f;
        dustParticle.Stop();
        // With the 2 s above this fills the 2.7 s of scrubbing and fading, so the spot is switched
        // off once invisible.
        yield return 0.7f;
        spot.Node.On = false;
        CleanManager.Instance?.RemoveTrashOnList(spot);
        yield return MoveToStartPos();
    }

    /// <summary>To and fro over the spot, as wide as it is.</summary>
    void Scrub(Vector2 middle, float share)
    {
        // Full strength up to a share of 0.875, then falling to 0 (0.4 at 0.95), so the sponge
        // ends upright in the middle after six swings.
        float strength = MathF.Min(1, 8 * (1 - share)), wave = share * 6 * MathF.Tau;
        Node.Place = middle + strength * new Vector2(0.5f * MathF.Sin(wave), 0.22f * MathF.Sin(wave * 0.37f));
        Node.LocalAngle = strength * 14 * MathF.Sin(wave);
    }

    IEnumerator MoveToStartPos()
    {
        state = State.MoveToBackWait;
        Node.LocalAngle = 0;
        yield return Node.MoveTo(startPosition.Place, 1.5f).With(Eases.OutCubic);
        // Also reached after a drag that cleaned nothing, but not if a finger grabs the sponge on
        // its way.
        CleanManager.Instance?.SpotCleaned();
        state = State.Wait;
    }
}
