using SkiaSharp;
using timBOtak.Extensions;

namespace Airport.VehicleService;

/// <summary>
/// A customer's car: it drives in, parks, and drives off again. Whoever serves it listens to <see cref="Order"/> and
/// <see cref="CarLeft"/>.
/// </summary>
public class CarBase : Component
{
    /// <summary>What is to be done when the car is out of sight.</summary>
    public delegate void Сompletion();

    /// <summary>The pieces of a body, by their slots.</summary>
    public const string bottom = "nuz", trunk = "Krulo zadne", hood = "Krulo verx", door = "Dveri", roof = "dax",
        brokenBottom = "polomka nuz", brokenHood = "Krulo verx polomka", brokenTrunk = "Krulo zadne verx polomka",
        brokenRoof = "dax verx polomka", brokenDoor = "Dveri polomka", window = "vikno bokove";

    public static readonly IReadOnlyList<string> BrokenDetails = [brokenBottom, brokenTrunk, brokenHood, brokenRoof, brokenDoor],
        WholeDetails = [bottom, trunk, hood, roof, door];

    /// <summary>Where the pump stands beside the car of each plane, if that matters.</summary>
    static readonly IReadOnlyList<(float X, float Y)?> pumpPlaces =
        [(-0.36f, -3.83f), null, (-0.12f, -4.3f), (-0.06f, -4.35f), (-0.8f, -4.6f), (-0.43f, -4.75f), (-1, -4.68f), (-0.88f, -4.84f), (-0.47f, -4.9f), (-0.8f, -4.75f), null];

    public IReadOnlyDictionary<string, SKColor> color_dict = GameSettings.GetColorDict();

    public required Node carTransform;
    public required CarSkeleton carAnimation;
    /// <summary>The two shapes that a car can have, if the plane that was sent decides; <see cref="carAnimation"/> is the one that is seen.</summary>
    public CarSkeleton[] shapes = [];
    public Driver? driver;
    public required Node start, finish, parking;
    /// <summary>Units a second, or the seconds of a drive.</summary>
    public float speed = 3;
    public string color = "";
    /// <summary>A pump that stands beside the car.</summary>
    public Node? nasos;

    Tween? drive;

    public readonly Signal Order = new(), CarLeft = new();

    public Node CarTransform => carTransform;
    public float Speed => speed;

    protected override void OnStart() => carTransform.Place = start.Place;

    // ---- on the road

    public virtual void GetCar() => GetCar("Riding", "Stopping", true);
    public virtual void GetCar(bool setSpeedBased) => GetCar("Riding", "Stopping", setSpeedBased);

    /// <param name="setSpeedBased">Off: <see cref="speed"/> tells the seconds.</param>
    public virtual void GetCar(string ridingType, string stoppingType, bool setSpeedBased) =>
        Drive(ridingType, parking, setSpeedBased).With(Eases.OutSine).OnDone(() =>
        {
            SetAnimation(stoppingType, false);
            MakeOrder();
        });

    public virtual void MoveAway() => MoveAway("Riding", null);

    public virtual void MoveAway(string ridingType, Сompletion? method) =>
        Drive(ridingType, finish, true).With(Eases.InSine).OnDone(() =>
        {
            method?.Invoke();
            transformPositionCarStartPoint();
        });

    /// <summary>One way at a time: a new one ends the last.</summary>
    Tween Drive(string movement, Node goal, bool speedBased)
    {
        AudioController.PlaySound("GetCar");
        SetAnimation(movement, true);
        drive.KillAndClear();
        float seconds = speedBased ? MathF.Abs(goal.Place.X - carTransform.Place.X) / Math.Max(speed, 0.01f) : speed;
        return drive = carTransform.MoveXTo(goal.Place.X, seconds);
    }

    public void transformPositionCarStartPoint()
    {
        carTransform.Place = start.Place;
        CarLeft.Raise();
    }

    public virtual void MakeOrder() => Order.Raise();

    // ---- looks

    public void SetAttachment(string str_1, string? str_2) => carAnimation.Attach(str_1, str_2);
    public void SetAnimation(string animationName, bool loop) => carAnimation.Play(animationName, loop);
    public void ResetAnimation() => carAnimation.Clear();
    public void wheelSpeed(float value) => carAnimation.Speed = value;

    public void SetColor() => SetColor(color);

    /// <summary>Paints all whole pieces. An unknown colour changes nothing.</summary>
    public void SetColor(string colorName)
    {
        foreach (string piece in WholeDetails) SetDetailColor(piece, colorName);
    }

    public void SetDetailColor(string slot, SKColor color) => carAnimation.Paint(slot, color);

    public void SetDetailColor(string slot, string colorName)
    {
        if (color_dict.TryGetValue(colorName, out var paint)) SetDetailColor(slot, paint);
    }

    /// <summary>The car looks like its plane. An unknown plane changes nothing.</summary>
    /// <param name="number">0 or less: the plane that was sent.</param>
    public void InitSkinPlane(int number)
    {
        if (number <= 0) number = SentPlane.Id;
        if (Look.Of(number) is not { } look) return;
        if (shapes.Length > 0)
        {
            carAnimation = shapes[Math.Min(look.Shape, shapes.Length) - 1];
            foreach (var shape in shapes) shape.Node.On = shape == carAnimation;
        }
        carAnimation.Paint(look.Paint);
        Node.Size = look.Size;
        if (nasos != null && pumpPlaces[number - 1] is { } place && SceneLoader.GetCurrentScene() == Scenes.TireService) nasos.Position = new(place.X, place.Y, -6);
    }

    // ---- whoever is at the wheel

    public void SadDriverInCar() => driver?.SadDriverInCar();
    public void HappyDriverInCar() => driver?.HappyDriverInCar();
    public void DriverWaving() => driver?.HandWaving();
}
