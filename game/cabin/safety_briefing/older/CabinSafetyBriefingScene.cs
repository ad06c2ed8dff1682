using Airport.Cabin;

namespace Airport.SafetyBriefing;

/// <summary>The older briefing, in winter: eight travellers look up to a big television.</summary>
[SceneContent(Scenes.SecurityMeasures, Set = ContentSet.Cabin, Folder = "cabin/safety_briefing")]
sealed class CabinSafetyBriefingScene : MiniGameScene
{
    const float shown = 2.55f, hidden = 8.5f, close = 2.65f;

    protected override float CameraSize => FullCabin.WholeView;

    protected override void BuildGame()
    {
        var cabin = new FullCabin(View, far: "Salon/Character_MG", close: "Salon/Character_FG");
        foreach (var person in cabin.Travellers) person.Node.Add(new EyesAdjuster());

        var tv = Place("tv", 0, hidden);
        var television = Place("television", 0, -0.5f, tv);
        Television.Build(television, winter: true);
        television.Size = 1.1f;

        Add("Game", new SM_LevelController
        {
            view = View,
            people = cabin.Travellers, stewardess = cabin.Stewardess, Stewardess = cabin.Stewardess.Node.Need<FigureRenderer>().Bone("eyes"),
            tv = tv, tvTopPoint = Place("television up", 0, hidden), tvBottomPoint = Place("television down", 0, shown),
            smallSizeOfCamera = close / FullCabin.WholeView, smallYPositionOfCamera = 1.85f,
        });
    }
}
