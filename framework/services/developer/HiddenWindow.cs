/*
 * Builds the menu page in OnStart and fills it with facts about the machine, fixed tools and
 * whatever onCreateGUI and the marked methods add. The scene list comes last and takes over the
 * page's search field, hint and scroll view. "Clear data" goes through AskTwice: a first click
 * shows the question, and a second one while it still stands runs ClearData, which empties the
 * saved values, tells the listeners and leaves for the first scene.
 */
using System.Runtime.InteropServices;
using System.Text;
using ZUB.SceneManagement;
using ZUB.Services;
using ZUB.Utility;

namespace ZUB;

/// <summary>Fills the page of the developers' menu: with what is known of the program and the machine, and with what the parts of the game add.</summary>
sealed class HiddenWindow : Component
{
    protected override void OnStart()
    {
        HiddenInformation.isOpened = true;
        var page = DeveloperPage.Build(Node, HiddenInformation.Left.Scene, HiddenMenuScene.Back);
        page.Info.Text = Facts();
        // The frame starts with a height of 0, so its height is measured from the text as laid out
        // at the width of the left side.
        page.Info.Node.NeedFrame().Size = new(0, TextBlock.Layout(page.Info.Text, page.Info.Style, DeveloperPage.Side, 0).Size.Height);

        AddTools(page.Tools);
        HiddenInformation.AddLines(page.Values);
        HiddenMenuExtensionAttribute.Call(HiddenMenuExtension.GUILine, () => [page.Values]);
        float height = 0;
        // Each method is given the height taken so far and returns the new total: if the first
        // returns 80, the next is given 80. The array is made afresh for each call, so it holds
        // the current value. A method that throws, or returns anything but a float, is logged and
        // leaves the height as it was.
        HiddenMenuExtensionAttribute.Call(HiddenMenuExtension.GUIBlock, () => [page.Blocks, height], taken => height = (float)taken!);
        page.Blocks.NeedFrame().Size = new(0, height);
        page.View.Node.Add(new SceneList { search = page.Search, hint = page.Hint, content = page.View.Content });
    }

    protected override void OnUpdate()
    {
        if (World.Current.Input.Pressed(Key.Escape)) HiddenMenuScene.Back();
    }

    static string Facts()
    {
        var platform = World.Current.Options.Platform;
        var text = new StringBuilder()
            .Append($"{platform.Identifier}: <b>{platform.Version}</b>\n")
            .Append($".NET: <b>{Environment.Version}</b> Prototype: <b>{ConstSettings.version}</b>\n")
            .Append($"Core: {Environment.ProcessorCount}x {RuntimeInformation.OSDescription} RAM: {GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20} MB\n");
        HiddenMenuExtensionAttribute.Call(HiddenMenuExtension.BuildInfo, () => [text]);
        return text.ToString().TrimEnd('\n');
    }

    void AddTools(Node tools)
    {
        CanvasConstructor.AddButton(tools, "Rate app", () => InAppReview.Launch());
        CanvasConstructor.AddToggle(tools, "Test Helper", TestHelper.Instance != null, (_, on) => TestHelper.Show(on)).Node.Name = "test helper switch";
        // The click given here is empty because AskTwice listens to the same button and decides
        // when ClearData runs.
        var clear = CanvasConstructor.AddButton(tools, "Clear data", () => { }).Node;
        clear.Name = "clear data";
        clear.Add(new AskTwice { question = "Really? Once more", sure = ClearData });
        HiddenMenuExtensionAttribute.Call(HiddenMenuExtension.Utility, () => [tools]);
    }

    static void ClearData()
    {
        // Open refuses while a scene is loading, too, but by then the data would already be gone
        // and the menu would stay.
        if (SceneLoaderBase.IsLoadingLevel()) return;
        World.Current.Saved.Clear();
        HiddenInformation.RaiseDataCleared();
        HiddenMenuScene.Open(SceneLoaderBase.first_scene, ContentSet.Newest);
    }
}

/// <summary>A button that asks before it does something that cannot be undone; who does not answer soon has changed his mind.</summary>
sealed class AskTwice : Component
{
    const float patience = 5;

    public required string question;
    public required Action sure;
    string name = "";
    bool asks;

    protected override void OnStart() => Node.Need<Button>().Clicked.Add(this, () =>
    {
        if (asks) sure();
        else Ask(true);
    });

    void Ask(bool now)
    {
        asks = now;
        var label = Node.GetBelow<Label>()!;
        // Both right-hand values are read before either is assigned, so name keeps the old label,
        // which Ask(false) puts back.
        if (now) (name, label.Text) = (label.Text, question);
        else label.Text = name;
        Node.Need<Image>().Colour = now ? TestHelper.Red : DeveloperPage.Grey;
        if (now) After(patience, () => Ask(false), real: true);
    }
}
