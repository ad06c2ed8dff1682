using SkiaSharp;
using ZUB.SceneManagement;

namespace ZUB;

/// <summary>
/// Every scene that is built, in parts like the folders of the game; older builds of a scene are small buttons on its
/// line. A word leaves only the scenes that have it, and Enter opens the first.
/// </summary>
sealed class SceneList : Component
{
    const float height = 27, gap = 14, narrowest = 262;

    static readonly SKColor plain = new(0, 78, 78), next = new(0xFF2E8B6F);
    static readonly TextStyle words = new() { Size = 19, Colour = SKColors.White, Align = TextAlign.Left, Wrap = false, BestFit = true };

    /// <summary>A scene with its name in plain words, and all sets that have a build of it.</summary>
    sealed record Line(string Part, string Title, string Scene, ContentSet[] Sets)
    {
        public bool Speaks(string word) => $"{Part} {Title} {Scene} {string.Join(' ', Sets)}".Contains(word.Trim(), StringComparison.OrdinalIgnoreCase);
    }

    static readonly Lazy<Line[]> all = new(() => [..
        from scene in SceneBook.ByName
        where scene.Key is not (HiddenInformation.MenuScene or SceneLoaderBase.zero_scene)      // nothing leads out of the start picture
        let newest = scene.MinBy(b => b.Mark.Set)
        let isRoom = newest.Mark.Set == ContentSet.Developer
        let part = isRoom ? "rooms to try things out" : newest.Mark.Folder == "" ? "around the games" : newest.Mark.Folder.Split('/')[0].Replace('_', ' ')
        let title = InWords(newest.Type.Name)
        orderby isRoom, part, title
        select new Line(part, title, newest.Mark.Scene, [.. scene.Select(b => b.Mark.Set).Distinct().Order()])]);

    public required InputField search;
    public required Label hint;
    public required Node content;

    /// <summary>"CheckInBagsScene" is "check in bags".</summary>
    static string InWords(string type) =>
        string.Concat((type.EndsWith("Scene") ? type[..^5] : type).Select((c, i) => i > 0 && char.IsUpper(c) ? $" {char.ToLowerInvariant(c)}" : $"{char.ToLowerInvariant(c)}"));

    protected override void OnStart()
    {
        search.Changed.Add(this, Show);
        search.Entered.Add(this, word => { if (all.Value.FirstOrDefault(l => l.Speaks(word)) is { } line) HiddenMenuScene.Open(line.Scene, line.Sets[0]); });
        World.Current.Screen.Changed += Again;
        Show("");
        search.Focus();
    }

    protected override void OnUpdate()
    {
        if (InputField.Focused == null) search.Focus();     // whoever types always means it, unless a number waits
    }

    protected override void OnDestroy() => World.Current.Screen.Changed -= Again;
    void Again() => Show(search.Text);

    void Show(string word)
    {
        hint.Node.On = word == "";
        foreach (var old in content.Children.ToArray()) old.Destroy();
        var parts = all.Value.Where(l => l.Speaks(word)).GroupBy(l => l.Part).ToArray();
        var room = Node.NeedFrame().FullSize;
        int columns = Math.Max(1, (int)((room.X + gap) / (narrowest + gap)));
        float width = (room.X + gap) / columns - gap;
        int left = parts.Sum(p => p.Count() + 1), rows = Math.Max((int)(room.Y / height), (left + columns - 1) / columns + 1);

        int at = 0;
        foreach (var part in parts)
        {
            // a part that would be torn apart begins a new column, as long as the rest still has room then
            int lines = part.Count() + 1, free = rows - at % rows;
            if (free == 1 || lines > free && lines <= rows && left <= rows * columns - at - free) at += free;
            left -= lines;
            Place(part.Key).AddText(part.Key, words with { Bold = true, Colour = DeveloperPage.Soft });
            foreach (var line in part) Fill(Place($"{line.Scene} {line.Sets[0]}"), line, width, word != "" && line == parts[0].First());
        }
        content.NeedFrame().Size = new(0, Math.Min(at, rows) * height);

        Node Place(string name)
        {
            var place = content.AddFrame(name, width, height - 3, at / rows * (width + gap), -(at % rows) * height, new(0, 1));
            place.NeedFrame().Pivot = new(0, 1);
            at++;
            return place;
        }
    }

    static void Fill(Node place, Line line, float width, bool isNext)
    {
        place.Add(new Image { Colour = isNext ? next : plain, Round = 4 });
        place.Add(new Button(() => HiddenMenuScene.Open(line.Scene, line.Sets[0])));
        float taken = 0;
        foreach (var set in line.Sets.Skip(1).Reverse())
        {
            var older = DeveloperPage.AddButton(place, $"{line.Scene} {set}", set.ToString(), () => HiddenMenuScene.Open(line.Scene, set), 52, -28 - taken, new(1, 0.5f));
            older.Node.NeedFrame().Size = new(52, height - 7);
            taken += 55;
        }
        // the name in the code comes second, as much of it as there is room for
        int letters = Math.Max(0, (int)((width - taken - 26 - 9.3f * line.Title.Length) / 7.2f));
        string name = line.Scene.Length <= letters ? line.Scene : line.Scene[..Math.Max(0, letters - 1)] + "…";
        var text = place.AddText($"{line.Title}  <size=15><color=#A9CCC8>{name}</color></size>", words).Node.NeedFrame();
        (text.Size, text.Position) = (new(-taken - 12, 0), new(-taken / 2, 0));
    }
}
