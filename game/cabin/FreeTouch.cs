namespace Airport.Cabin;

/// <summary>Hears a finger on somebody, but only if it means nothing else: buttons, lamps and seats come first.</summary>
sealed class FreeTouch : Component
{
    public required Action touched;
    Collider shape = null!;

    protected override void OnStart() => shape = Node.Add(new Collider());

    protected override void OnUpdate()
    {
        var input = World.Current.Input;
        if (input.WasPressed && input.Touch is { Pressed: null } touch && shape.Contains(touch.World)) touched();
    }

    /// <summary>How somebody sounds then. Nobody laughs into a line.</summary>
    public static void Laugh(PersonBase person)
    {
        if (!AudioControllerHelper.IsVoiceSpeaking()) AudioController.PlaySound(Laughs.Of(person.Node.Need<FigureRenderer>().Figure.Costume), volume_override: Laughs.Loudness);
    }
}
