/*
 * Puts the gate on a canvas with the page's measures and adds the window only once the gate has
 * passed; Open and Back are the ways out that the menu's other classes use.
 */
using SkiaSharp;
using ZUB.SceneManagement;
using ZUB.Utility;

namespace ZUB;

/// <summary>The developers' menu. It is plain, and made for a mouse and a keyboard; no child sees it.</summary>
[SceneContent(HiddenInformation.MenuScene, Set = ContentSet.Developer)]
sealed class HiddenMenuScene : SceneBuilder
{
    protected override void Build()
    {
        Camera(5, new SKColor(140, 57, 57));
        var screen = Add("Screen", new Canvas { Width = DeveloperPage.Width, Height = DeveloperPage.Height }).Node;
        screen.AddFrame("gate").Add(new AccessGate { Passed = () => screen.AddFrame("menu").Add(new HiddenWindow()) });
    }

    internal static void Open(string scene, ContentSet set)
    {
        if (SceneLoaderBase.IsLoadingLevel()) return;
        HiddenMenuExtensionAttribute.Call(HiddenMenuExtension.OnClosed, () => []);
        // The set must be chosen before the switch, because SwitchToScene is given only the
        // scene's name.
        SceneBook.Choose(scene, set);
        SceneLoaderBase.SwitchToScene(scene);
    }

    internal static void Back() => Open(HiddenInformation.Left.Scene, HiddenInformation.Left.Set);
}
