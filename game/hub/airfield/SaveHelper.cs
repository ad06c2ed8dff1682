/*
 * Carries the number of each sign from one run to the next in a small XML file. Signs enter
 * MiniGames through AddObject, Save turns that list into elements, and Load hands the numbers back
 * by position, so the signs must be listed before either is called, and in the same order every
 * time. Where Main.Path is null, nothing is read, written or deleted.
 */
using System.Xml;
using System.Xml.Linq;

namespace Assets.Game._Airport_New.Scripts.Munto;

/// <summary>A sign whose state is kept. Only those called "game" are.</summary>
public sealed class SaveableObject : Component
{
    public string ObjName = "game";

    public void AddObject(SaveHelper keeper) { if (ObjName == "game") keeper.MiniGames.Add(this); }

    /// <summary>
    /// Null without a MiniGamesCrossOptions; XElement drops null content, so Save writes no element
    /// for such a sign.
    /// </summary>
    public XElement? GetMiniGame() => Get<MiniGamesCrossOptions>() is not { } icon ? null : new("miniGame",
        new XAttribute("scenes", icon.CompleteToOpen), new XAttribute("isActive", icon.IsActive ? "true" : "false"), Node.Name);
}

/// <summary>Keeps the states of the signs in the file "gamesProps.xml".</summary>
public sealed class SaveHelper : Component
{
    static readonly XmlReaderSettings careful = new() { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null };

    public readonly List<SaveableObject> MiniGames = [];

    public void Save()
    {
        if (Main.Path is not { } path) return;
        try { Write(path, new XElement("root", MiniGames.Select(m => m.GetMiniGame())).ToString()); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }      // the old file stays as it is
    }

    /// <summary>
    /// Static and hooked up before the first scene, so clearing the data deletes the file even
    /// while no SaveHelper exists.
    /// </summary>
    [StartUp(StartPhase.BeforeFirstScene)]
    static void ForgetWithTheRest() => HiddenInformation.OnDataCleared += () =>
    {
        if (Main.Path is not { } path) return;
        try { File.Delete(path); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning($"{path} stays: {e.Message}"); }
    };

    // beside and renamed: a kill leaves the old file or the new one
    static void Write(string path, string text)
    {
        File.WriteAllText(path + ".new", text);
        File.Move(path + ".new", path, true);
    }

    public void Load()
    {
        if (Main.Path is not { } path) return;
        try
        {
            if (!File.Exists(path))
            {
                // WriteAllText makes no folders. The new file has no miniGame element, so the
                // signs keep their numbers.
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                Write(path, "<?xml version=\"1.0\" encoding=\"utf-8\"?>\n<root>\n  <scenes>isActive</scenes>\n</root>");
            }
            using var reader = XmlReader.Create(path, careful);
            var saved = XDocument.Load(reader).Element("root")?.Elements("miniGame") ?? [];
            // Zip ends with the shorter side: 5 saved elements and 7 signs leave the last 2 signs
            // untouched.
            foreach (var (element, game) in saved.Zip(MiniGames))
            {
                if (game.Get<MiniGamesCrossOptions>() is not { } icon || element.Attribute("scenes") is not { } scenes) continue;
                // A number that cannot be read ends the restoring; signs before it keep what they
                // were just given.
                if (!int.TryParse(scenes.Value, out int number)) break;
                icon.CompleteToOpen = number;
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or XmlException) { Log.Warning("the states of the signs could not be read: " + e.Message); }
    }
}
