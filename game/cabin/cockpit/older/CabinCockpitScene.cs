using Airport.Cabin;

namespace Airport.Cockpit;

/// <summary>The older cockpit, after a shower: a rainbow stands outside, and what can be tapped blinks.</summary>
[SceneContent(Scenes.PreflightInspection, Set = ContentSet.Cabin, Folder = "cabin/cockpit")]
sealed class CabinCockpitScene : CockpitScene
{
    protected override void BuildRoom(Picture room)
    {
        Picture("sky", room.Only("sky", "clouds"), order: -3);
        Picture("rainbow", CabinSet.Art("after_rain").Only("rainbow"), order: -2);
        Picture("airfield", room.Only("airfield"), order: -1);
        Picture("room", room.Without("sky", "clouds", "airfield"));
    }

    protected override CockpitGame BuildStory(PersonBase captain, PersonBase coPilot, params PreflightInspectionLeverPanel[] panels) => new PI_LevelController
    {
        view = View, pilot1 = captain, pilot2 = coPilot, leftPanel = panels[0], centerPanel = panels[1], rightPanel = panels[2],
        dispatcherPanel = BuildRadio(), tractionLever = BuildThrustLever(),
    };

    /// <summary>A bright frame around the part.</summary>
    protected override Node AddSign(Node part, Picture look, float size)
    {
        var glow = Picture("glow", look.Only("glow").With("glow"), order: 4, parent: part);
        glow.On = false;
        return glow.Blink();
    }
}
