using SkiaSharp;

/// <summary>A cover that a finger rubs away; beside it an <see cref="InputManager"/> is all it takes. When most of it is gone the rest fades.</summary>
public sealed class MaskAlpha : ScratchReveal
{
    const float most = 0.7f;

    bool isCovered;

    /// <summary>All of it is gone.</summary>
    public readonly Signal CleaningEnd = new();

    public void StartMask()
    {
        Init();
        SetPercentToShow(most);
        isCovered = true;
    }

    protected override void OnUpdate()
    {
        if (!isCovered) return;
        InputManager.Instance?.Process();
        Process();
        if (!IsImageShown) return;
        isCovered = false;
        CleaningEnd.Raise();
    }
}

/// <summary>A finger gives the picture beside it another colour, or wipes it away. When enough is done the picture fades.</summary>
public class PaintingTexture : Component, IPress, IDrag
{
    /// <summary>Half the width of a stroke, in pixels of the picture.</summary>
    public float radius = 30;
    /// <summary>A transparent one wipes.</summary>
    public SKColor paintColor;
    /// <summary>The share that may be left.</summary>
    public float percent;
    public float timeFade;
    /// <summary>It hears no finger itself: somebody calls <see cref="MouseDragExtarnal"/>.</summary>
    public bool externalManagement;

    RubAway? old;
    bool painting;
    protected bool pause;
    Vector2 last;

    public readonly Signal<PaintingTexture> PaintingOverEvent = new();

    Sprite Look => Node.Need<Sprite>();

    /// <summary>The old look lies over the new one, and gives way where the finger has been.</summary>
    public void CreateNewTexture()
    {
        var cover = new Node("old look", Node).Add(new Sprite(Look.Picture!) { Layer = Look.Layer, Order = Look.Order });
        old = cover.Node.Add(new RubAway());
        if (paintColor.Alpha == 0) Look.Alpha = 0;
        else Look.Picture = Look.Picture!.Tinted(paintColor);
    }

    public void StartPainting() => painting = true;
    public void PausePainting() => pause = true;
    public void Resume() => pause = false;

    void IPress.OnPress(Touch touch)
    {
        last = touch.World;
        if (!externalManagement) Paint(last);
    }

    void IDrag.OnDrag(Touch touch)
    {
        if (!externalManagement) Paint(touch.World);
    }

    /// <summary>Paints where the finger is now.</summary>
    public void MouseDragExtarnal()
    {
        if (externalManagement) Paint(last = Camera.Main!.ToWorld(World.Current.Input.Position));
    }

    void Paint(Vector2 finger)
    {
        var from = last;
        last = finger;
        if (!painting || pause || old == null) return;
        old.Stroke(from, finger, radius / World.PixelsPerUnit * Node.WorldScale.X);
        if (old.Share < 1 - percent) return;
        PaintingOverEvent.Raise(this);
        HideTexture();
    }

    public void HideTexture()
    {
        painting = false;
        foreach (var look in Node.GetAll<Sprite>()) look.FadeTo(0, timeFade > 0 ? timeFade : 0.5f);
    }
}

namespace Airport.VehicleService.Painting
{
    /// <summary>One that only wipes, and never ends.</summary>
    public sealed class PaintingTexture : global::PaintingTexture
    {
        public bool isActive { get => !pause; set => pause = !value; }

        public void Init(SKColor _color)
        {
            if (Get<Collider>() == null) Node.Add(new Collider());
            percent = -1;
            CreateNewTexture();
            StartPainting();
        }
    }
}
