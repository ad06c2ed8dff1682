namespace Map.Helicopter;

/// <summary>Draws a new wavy course across the sky at every visit, and sends the helicopter along.</summary>
public sealed class HelicopterController : Component
{
    /// <summary>Chance may throw a course back again and again; it still has to end.</summary>
    const int mostPoints = 100;

    public required Helicopter helicopter;
    /// <summary>Moves along while the course is drawn.</summary>
    public required Node startPoint;
    public required Node finalPoint;
    /// <summary>From one point to the next: so far on, and so far up or down.</summary>
    public float _amplitude_H = 3, _amplitude_V = 0.8f;
    /// <summary>How far chance moves a point, in percent of its own place.</summary>
    public float _randomPercentH = 3, _randomPercentV = 5;
    public List<Vector2> path = [];

    protected override void OnStart()
    {
        path = GeneratePath(startPoint, finalPoint);
        helicopter.SetPath(path);
        helicopter.StartMoving();
    }

    /// <summary>Empty when the steps lead nowhere.</summary>
    public List<Vector2> GeneratePath(Node startPoint, Node finalPoint)
    {
        var course = new List<Vector2>();
        if (!(_amplitude_H > 0)) return course;
        while (startPoint.Place.X < finalPoint.Place.X && course.Count < mostPoints)
        {
            course.Add(startPoint.Place = CreateUpPoint(startPoint.Place));
            course.Add(startPoint.Place = CreateDownPoint(startPoint.Place));
        }
        return course;
    }

    public Vector2 CreateUpPoint(Vector2 current) => GenerateRandomAmplitudePoint(current.X + _amplitude_H, current.Y + _amplitude_V);
    public Vector2 CreateDownPoint(Vector2 current) => GenerateRandomAmplitudePoint(current.X + _amplitude_H, current.Y - _amplitude_V);

    public Vector2 GenerateRandomAmplitudePoint(float x, float y)
    {
        static float Near(float value, float percent)
        {
            float most = Math.Abs(value * percent / 100);
            return Chance.Range(value - most, value + most);
        }
        return new(Near(x, _randomPercentH), Near(y, _randomPercentV));
    }
}
