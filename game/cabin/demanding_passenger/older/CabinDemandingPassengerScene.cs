using Airport.Cabin;

namespace Airport.DemandingPassenger;

/// <summary>The newest calls. In the older build a little film comes first, and hides them: the captain in his cockpit, over a sea of clouds.</summary>
[SceneContent(Scenes.HarmfulClient, Set = ContentSet.Cabin, Folder = "cabin/demanding_passenger")]
sealed class CabinDemandingPassengerScene : DemandingPassengerScene
{
    protected override void BuildGame()
    {
        Node[] hidden = [BuildCalls().Node, Cabin.Root, Cabin.View];
        foreach (var one in hidden) one.On = false;
        var film = Place("film");
        film.Add(new SortingGroup { Layer = "Interface" });
        var cockpit = Art("captain_greeting");
        Picture("sky", cockpit.Only("sky"), order: -20, parent: film);
        BuildClouds(film);
        Picture("cockpit", cockpit.Without("sky", "chair-arms"), order: -1, parent: film);
        var captain = PersonBase.Add(Place("captain", 0, -4.4f, film), "captain", PersonType.Mark, size: 1.3f, first: AnimatorState.idel_sit);
        Picture("chair arms", cockpit.Only("chair-arms"), order: 1, parent: film);
        captain.Node.Add(new AnswersTap());
        film.Add(new Collider { Size = new(40, 30) });      // more than any window shows
        film.Add(new HC_LevelController
        {
            view = View, _captain = captain, hidden = hidden,
            _display = Picture("film_cover", order: 2, parent: film).Need<Sprite>(),
            // these come close, and sink past the windows
            _cloudsInPilotCabin = [BuildCloud(film, 4.6f, 5, 1, -5), BuildCloud(film, -6.8f, 5, 1.2f, -5), BuildCloud(film, 2, 5, 0.7f, -5)],
        });
    }

    void BuildClouds(Node film)
    {
        for (int i = 0; i < 2; i++) BuildCloud(film, 11.5f, 2.3f + i, 0.6f, -15).MoveTo(new Vector2(-11.19f, -3.93f), 8).With(Eases.Linear).After(3 * i).Loop();
        string[] above = ["out:whale", "out:peak", "out:castle"];
        for (int i = 0; i < above.Length; i++)
            Picture("strip", Art("cloud_sea").With(above[i]), 12 * (i - 1), -0.35f, -10, parent: film).Add(new BackgroundEarthElement { _endOfMove = -18, _lap = 36 });
    }

    Node BuildCloud(Node film, float x, float y, float size, int order)
    {
        var cloud = Picture("cloud", CabinSet.Art("cloud").With("cloud:pink"), x, y, order, parent: film);
        cloud.Size = size;
        return cloud;
    }
}
