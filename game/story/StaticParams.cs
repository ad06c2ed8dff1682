using Brask.Extenders;

/// <summary>Small steps that the story's scenes share. Those that take time are routines for whoever runs them.</summary>
public static class StaticParams
{
    // ---- touch

    /// <summary>What was pressed in this very frame.</summary>
    public static Node? InputMethod() => World.Current.Input is { WasPressed: true } input ? input.Touch?.Pressed : null;
    public static bool InputMethod(string name) => InputMethod()?.Name == name;

    public static bool CkeckIsThisAnimPlaying(Animator animator, string name) => animator.Current == name;

    // ---- speech: everybody else falls silent

    public static IEnumerator Say(PlayerController who, string clip) => Alone(who.Says(clip, pause: 0));
    public static IEnumerator Say(PlayerController who, string[] clips, bool strongName) => Alone(who.Says(() => who.TalkDelayed_RandomPhrase(clips, strongName), 0));
    public static IEnumerator Say(PlayerController who, string clip, bool strongName) => Alone(who.Says(() => who.TalkDelayed(clip, strongName), 0));

    static IEnumerator Alone(IEnumerator line)
    {
        SoundEffectsController.StopAll();
        yield return line;
    }

    // ---- movement: fast at first, then slower and slower

    public static IEnumerator MoveToCorrectPlace(Node from, Node to, float speed = 5) => DragGame.Glide(from, () => to.Place, DragGame.There, speed);

    public static IEnumerator MoveBack(Node item)
    {
        var child = item.Need<DragGame_Child>();
        (child.placed, child.busyBack) = (false, true);
        yield return DragGame.Glide(item, () => child.defaultPosition, DragGame.Home);
        child.busyBack = false;
        if (item.Get<Sprite>() is { } picture) picture.Order = 1;
    }

    public static IEnumerator Rotate(Node from, Node to)
    {
        float Rest() => MathF.IEEERemainder(to.Angle - from.Angle, 360);
        for (; MathF.Abs(Rest()) > 0.1f; from.Angle += Rest() * Time.Delta) yield return null;
    }

    /// <summary>Follows the size of another thing for as long as it runs.</summary>
    public static IEnumerator Scale(Node from, Node to)
    {
        for (; from.Alive() && to.Alive(); from.Scale = Vector2.Lerp(from.Scale, to.Scale, Math.Min(1, Time.Delta))) yield return null;
    }

    public static IEnumerator Scale(Node from, Vector2 to, float speed = 4)
    {
        for (; from.Alive() && !from.Scale.X.NearlyEqual(to.X, 1e-4f); from.Scale = Vector2.Lerp(from.Scale, to, Math.Min(1, speed * Time.Delta))) yield return null;
    }

    /// <summary>All pictures from here down fade together, in a second at most.</summary>
    /// <param name="alpha">0 or 1.</param>
    public static IEnumerator LerpColor(Node thing, int alpha)
    {
        var pictures = thing.GetAll<Sprite>().ToArray();
        for (float now = pictures.FirstOrDefault()?.Alpha ?? alpha; now != alpha;)
        {
            now = alpha > now ? Math.Min(alpha, now + Time.Delta) : Math.Max(alpha, now - Time.Delta);
            foreach (var picture in pictures) picture.Alpha = now;
            yield return null;
        }
    }

    // ---- what lies in front

    public static void SetLayer(string name, string layer) => SetLayer(FindAnywhere(name), layer);
    public static void SetLayer(Node? thing, string layer)
    {
        foreach (var picture in Pictures(thing)) picture.Layer = layer;
    }

    public static void SetOrderInLayer(string name, int order) => SetOrderInLayer(FindAnywhere(name), order);

    /// <summary>Adds to the orders of all pictures from here down.</summary>
    public static void SetOrderInLayer(Node? thing, int order)
    {
        foreach (var picture in Pictures(thing)) picture.Order += order;
    }

    static Node? FindAnywhere(string name) => SceneObjectExtender.FindActive(name) ?? Helpers.Find(name);

    /// <summary>What somebody holds in a hand is drawn with the hand, and has no order of its own.</summary>
    static Renderer[] Pictures(Node? thing) =>
        [.. (thing?.GetAll<Renderer>(alsoInactive: true) ?? []).Where(r => r is FigureRenderer || r.Order != 0 || r.Node.GetAbove<FigureRenderer>() == null)];

    // ---- and

    /// <summary>The numbers below n in random order.</summary>
    public static int[] GenerateRandomMas(int n)
    {
        int[] numbers = [.. Enumerable.Range(0, n)];
        Chance.Shuffle(numbers);
        return numbers;
    }

    /// <summary>A photo drops over the scene; both chapters are remembered, and the book opens.</summary>
    public static IEnumerator Photo(string currentScene, string nextScene)
    {
        if (Helpers.Find("Foto") is { } photo)
        {
            photo.On = true;
            photo.Get<Animator>()?.Play("Foto");
        }
        World.Current.Saved.Set(nextScene, 1);
        World.Current.Saved.Set(currentScene + "_passed", 1);
        yield return 1f;
        World.Current.Scenes.Load(nameof(Scenes.MainMenu));
    }
}
