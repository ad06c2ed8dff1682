using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using Engine;
using SkiaSharp;
using ZUB.SceneManagement;
using ZUB.Utility;

namespace ZUB;

/// <summary>
/// The page of the developers' menu: facts and tools on the left, on the right every build of every scene. Typing
/// leaves only the scenes with that word, Enter opens the first of them.
/// </summary>
sealed class HiddenWindow : Component
{
    const float row = 44, gap = 8;
    static readonly SKColor green = new(0, 53, 53), line = new(0, 92, 88), older = new(70, 84, 120);
    static readonly TextStyle words = new() { Size = 26, Colour = SKColors.White, BestFit = true };

    Node scenes = null!;
    InputField search = null!;
    (string Scene, ContentSet Set)[] found = [];

    protected override void OnStart()
    {
        Panel("page", Vector2.Zero, Vector2.One).Add(new Image { Colour = green });
        Panel("about", new(0, 0.78f), new(0.3f, 1)).AddText(Facts(), words);
        BuildTools();

        search = CanvasConstructor.AddInputField(Panel("search", new(0.3f, 0.93f), Vector2.One));
        search.Node.NeedFrame().Fill();
        search.Changed.Add(this, Find);
        search.Entered.Add(this, _ => { if (found.Length > 0) HiddenMenuScene.Open(found[0].Scene, found[0].Set); });
        var view = Panel("view", new(0.3f, 0), new(1, 0.93f));
        view.Add(new Image { Colour = green });
        scenes = view.AddFrame("scenes");
        var frame = scenes.NeedFrame();
        (frame.AnchorMin, frame.AnchorMax, frame.Pivot, frame.Size) = (new(0, 1), Vector2.One, new(0.5f, 1), Vector2.Zero);
        scenes.Add(new Grid { Cell = new(310, row), Spacing = gap, FitsChildren = true });
        view.Add(new ScrollView { Content = scenes });
        Find("");
        search.Focus();
    }

    protected override void OnUpdate()
    {
        if (World.Current.Input.Pressed(Key.Escape)) HiddenMenuScene.Back();
    }

    /// <summary>A part of the screen, given by the shares where it begins and ends.</summary>
    Node Panel(string name, Vector2 from, Vector2 to)
    {
        var panel = Node.AddFrame(name);
        var frame = panel.NeedFrame();
        (frame.AnchorMin, frame.AnchorMax, frame.Position, frame.Size) = (from, to, Vector2.Zero, name == "page" ? Vector2.Zero : new(-2 * gap));
        return panel;
    }

    static string Facts()
    {
        var text = new StringBuilder();
        text.AppendLine($"{typeof(HiddenWindow).Assembly.GetName().Version}, .NET {Environment.Version}");
        text.AppendLine($"{Environment.ProcessorCount} cores, {RuntimeInformation.OSDescription}");
        text.AppendLine($"memory: {GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20} MB");
        HiddenMenuExtensionAttribute.Call(HiddenMenuExtension.BuildInfo, () => [text]);
        return text.ToString().TrimEnd();
    }

    void BuildTools()
    {
        var tools = Panel("tools", new(0, 0.4f), new(0.3f, 0.78f));
        tools.Add(new Grid { Cell = new(270, 56), Spacing = gap });
        CanvasConstructor.AddButton(tools, "Close", HiddenMenuScene.Back).Node.Name = "close menu";
        CanvasConstructor.AddToggle(tools, "Test Helper", TestHelper.Instance != null, (_, on) => TestHelper.Show(on));
        Button clear = null!;
        bool isSure = false;
        clear = CanvasConstructor.AddButton(tools, "Clear data", () =>
        {
            if (isSure) ClearData();
            else clear.Node.GetBelow<Label>()!.Text = "Really? Once more";
            isSure = true;
        });
        clear.Node.Name = "clear data";
        HiddenMenuExtensionAttribute.Call(HiddenMenuExtension.Utility, () => [tools]);

        var more = Panel("more", Vector2.Zero, new(0.3f, 0.4f));
        var lines = more.AddFrame("lines");
        lines.NeedFrame().Fill();
        lines.Add(new Column { Spacing = gap, FitsChildren = true });
        HiddenMenuExtensionAttribute.Call(HiddenMenuExtension.GUILine, () => [lines]);
        float height = lines.Children.Count * 70;
        HiddenMenuExtensionAttribute.Call(HiddenMenuExtension.GUIBlock, () => [more, height], taken => height = (float)taken!);
    }

    static void ClearData()
    {
        if (SceneLoaderBase.IsLoadingLevel()) return;
        World.Current.Saved.Clear();
        HiddenMenuScene.Open(SceneLoaderBase.first_scene, ContentSet.Newest);
    }

    void Find(string word)
    {
        found = [.. SceneBook.All.Where(b => $"{b.Scene} {b.Set}".Contains(word.Trim(), StringComparison.OrdinalIgnoreCase)).OrderBy(b => b.Set).ThenBy(b => b.Scene)];
        foreach (var old in scenes.Children.ToArray()) old.Destroy();
        foreach (var (scene, set) in found)
        {
            var button = scenes.AddFrame($"{scene} {set}", 310, row);
            button.Add(new Image { Colour = set == ContentSet.Newest ? line : older, Round = 6 });
            button.AddText(set == ContentSet.Newest ? scene : $"{scene}, {set}", words, 6);
            button.Add(new Button(() => HiddenMenuScene.Open(scene, set)));
        }
    }
}
