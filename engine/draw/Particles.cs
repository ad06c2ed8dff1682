using SkiaSharp;

namespace Engine;

/// <summary>
/// Many small things that live for a moment: sparks, confetti, drops. They fly in the space of the world, so a moving
/// node leaves them behind.
/// </summary>
public sealed class Particles : Renderer
{
    struct Grain
    {
        public Vector2 Place, Speed;
        public float Age, Life, Size, Angle, Spin;
        public int Kind;
    }

    readonly List<Grain> grains = [];
    float due;

    /// <summary>What they look like; without pictures they are round dots in <see cref="Colours"/>.</summary>
    public Picture[] Pictures = [];
    public SKColor[] Colours = [SKColors.White];
    /// <summary>How many a second while it plays.</summary>
    public float Rate;
    /// <summary>How many at once when it starts to play.</summary>
    public int Burst;
    public (float Least, float Most) Life = (.5f, 1), Speed = (1, 2), Size = (.1f, .2f), Spin = (0, 0);
    /// <summary>Middle of the directions they fly to, in degrees, and how far they spread.</summary>
    public float Direction = 90, Spread = 360;
    /// <summary>They start anywhere in this rectangle around the node.</summary>
    public Vector2 From;
    public Vector2 Gravity = new(0, -3);
    /// <summary>Share of their life after which they fade.</summary>
    public float FadeAfter = .6f;
    /// <summary>Runs on real time, also during a pause.</summary>
    public bool Real;

    public bool IsPlaying { get; private set; }

    public void Play()
    {
        IsPlaying = Rate > 0;
        Emit(Burst);
    }

    /// <summary>No new ones; those that fly finish their way.</summary>
    public void Stop() => IsPlaying = false;
    public void Clear() => grains.Clear();

    public void Emit(int count)
    {
        for (int i = 0; i < count; i++)
        {
            float angle = (Direction + Chance.Range(-Spread / 2, Spread / 2)) * MathF.PI / 180;
            grains.Add(new()
            {
                Place = Node.ToWorld(new(Chance.Range(-From.X / 2, From.X / 2), Chance.Range(-From.Y / 2, From.Y / 2))),
                Speed = Chance.Range(Speed.Least, Speed.Most) * new Vector2(MathF.Cos(angle), MathF.Sin(angle)),
                Life = Chance.Range(Life.Least, Life.Most),
                Size = Chance.Range(Size.Least, Size.Most),
                Spin = Chance.Range(Spin.Least, Spin.Most),
                Kind = Chance.Below(1000),
            });
        }
    }

    public override Area? Bounds => grains.Count == 0 ? default(Area) : null;
    protected internal override int Look => grains.Count == 0 ? 0 : HashCode.Combine(grains.Count, grains[0].Age);

    protected internal override void OnUpdate()
    {
        float dt = Real ? Time.RealDelta : Time.Delta;
        if (IsPlaying)
            for (due += dt * Rate; due >= 1; due--) Emit(1);
        for (int i = grains.Count - 1; i >= 0; i--)
        {
            var g = grains[i];
            g.Age += dt;
            g.Speed += Gravity * dt;
            g.Place += g.Speed * dt;
            g.Angle += g.Spin * dt;
            if (g.Age < g.Life) grains[i] = g;
            else grains.RemoveAt(i);
        }
    }

    protected internal override void Draw(Painter painter)
    {
        if (grains.Count == 0 || !Matrix3x2.Invert(Node.Matrix, out var back)) return;
        var canvas = painter.Canvas;
        float unit = Node.GetAbove<Canvas>() == null ? World.PixelsPerUnit : 1;
        canvas.Scale(unit, -unit);
        canvas.Concat(Painter.Skia(back));
        var whole = painter.Colour;
        // they have a size of their own, whatever that of the node
        float scale = painter.Scale * unit * MathF.Sqrt(Math.Abs(back.GetDeterminant()));
        foreach (var g in grains)
        {
            float rest = (1 - g.Age / g.Life) / Math.Max(.01f, 1 - FadeAfter);
            painter.Colour = whole.WithAlpha((byte)(whole.Alpha * Math.Clamp(rest, 0, 1)));
            if (Pictures.Length == 0)
            {
                canvas.DrawCircle(g.Place.X, g.Place.Y, g.Size / 2, painter.Fill(Colours[g.Kind % Colours.Length]));
                continue;
            }
            canvas.Save();
            canvas.Translate(g.Place.X, g.Place.Y);
            canvas.RotateDegrees(g.Angle);
            canvas.Scale(1, -1);
            painter.Scale = scale;
            var picture = Pictures[g.Kind % Pictures.Length];
            var shape = Engine.Pictures.Bounds(picture);
            float half = g.Size / 2 / Math.Max(1, Math.Max(shape.Width, shape.Height)), w = half * shape.Width, h = half * shape.Height;
            painter.Draw(picture, new(-w, -h, w, h));
            canvas.Restore();
        }
    }
}
