using System.Collections;
using System.Numerics;
using Assets._Scripts.All;
using Engine;

namespace Assets._Scripts.Game.G1ChooseBag;

/// <summary>Something on the shelf that can be taken. It trails a little behind the finger.</summary>
public class Item1 : Component, IPress, IDrag
{
    const int inFront = 10;
    const float follows = 10;

    public int Speed = 5;
    /// <summary>Its place on the shelf.</summary>
    public Vector2 PosInBug;
    /// <summary>It counts for the present quest.</summary>
    public bool IsCorrectItem;
    public Bag Bag = new(Colors.None, FormFactor.Biggest);

    /// <summary>Who hears that it was taken, and let go.</summary>
    public Action<Item1>? Taken, Dropped;

    protected Collider ButtonCollider = null!;
    Vector2 _deltaScale, grip, goal;
    bool isHeld;

    public float Width => Node.Need<Sprite>().Bounds!.Value.Width;

    protected override void OnWake() => (ButtonCollider, _deltaScale) = (Node.Need<Collider>(), 0.1f * Node.Scale);

    // ---- in the hand

    public virtual void OnPress(Touch touch)
    {
        Tween.Kill(Node);
        (isHeld, goal, grip) = (true, Node.Place, Node.Place - touch.World);
        Select();
        Taken?.Invoke(this);
    }

    public void OnDrag(Touch touch) => goal = touch.World + grip;

    protected override void OnUpdate()
    {
        if (isHeld) Node.Place = Vector2.Lerp(Node.Place, goal, Math.Min(1, follows * Time.Delta));
    }

    public void OnDragEnd(Touch touch)
    {
        if (!isHeld) return;
        Node.Place = goal;      // a quick hand is not to blame that the thing lags behind
        LetGo();
        Dropped?.Invoke(this);
    }

    void LetGo()
    {
        if (!isHeld) return;
        isHeld = false;
        UnSelect();
    }

    public virtual void Select()
    {
        Node.Scale += _deltaScale;
        Node.Need<Sprite>().Order += inFront;
    }

    public virtual void UnSelect()
    {
        Node.Scale -= _deltaScale;
        Node.Need<Sprite>().Order -= inFront;
    }

    // ---- on its way

    public void GoTo(Vector2 position)
    {
        StopRoutines();
        Run(_GoBack(position));
    }

    public virtual void ToBag() => GoTo(PosInBug);

    protected virtual IEnumerator _GoBack(Vector2 position)
    {
        ButtonCollider.Enabled = false;
        while (Vector2.Distance(Node.Place, position) > 0.01f)
        {
            Node.Place = Vector2.Lerp(Node.Place, position, Math.Min(1, Speed * Time.Delta));
            yield return null;
        }
        Node.Place = position;
        ButtonCollider.Enabled = true;
    }

    /// <summary>Stands there at once, whatever it was doing.</summary>
    public void Stand(Vector2 position, bool isTouchable = true)
    {
        StopRoutines();
        Tween.Kill(Node);
        LetGo();
        Node.Place = position;
        ButtonCollider.Enabled = isTouchable;
    }
}
