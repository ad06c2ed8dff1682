using Assets.Game._Airport_New.Scripts.Munto;
using Assets.Game._Airport_New.Scripts._Munto;
using Wumpo.Aerodrama;

namespace Tests;

/// <summary>A child on the airfield who only cares for planes: signs are closed, and no game starts by itself.</summary>
sealed class AirfieldVisit
{
    readonly Random random;
    public World World { get; }
    public Finger Finger { get; }
    public PlaneManager Planes => PlaneManager.instance!;
    public IReadOnlyList<RunwayTrack> Tracks => PlaneRunway.Instance!.RunwayTracks;

    /// <param name="folder">Where saved values lie; without one everything is forgotten.</param>
    public AirfieldVisit(int seed, string? folder = null)
    {
        random = new(seed);
        // one visit may begin where the last one was killed, so the clock on the wall stands still
        World = GameRun.Start(new() { Draws = false, IsFast = true, Seed = seed, Scene = nameof(Scenes.MapNew), Platform = new() { DataFolder = folder, Clock = () => GamePlay.Noon } });
        World.Saved.Set(Fleximo4Parameters.SCENES_AFTER_COMPLETE, 2);       // the field is open
        Finger = new(World);
        Arrive();
    }

    /// <summary>The field is open; also after the child was somewhere else.</summary>
    public void Arrive()
    {
        Assert.True(Finger.Until(() => PlaneManager.instance?.State == PlaneGameState.Running, 5));
        var launch = World.Scenes.Active.All<AutoPlay>().Single();
        launch.Stop();
        launch.Enabled = false;
        MinigamesLoader.Instance!.SetGamesColliderActivity(false);
        StayHere();
    }

    /// <summary>No plane asks for a game that is played elsewhere.</summary>
    void StayHere()
    {
        foreach (var plane in Planes.instantiatedPlanes)
            foreach (var service in plane.Node.GetAll<ServiceController>(alsoInactive: true))
            {
                service.GoToScenes = Scenes.None;
                if (!service.Node.On) continue;
                service.Node.On = false;        // it has asked already
                plane.Node.Need<PlaneTaskManager>().ShowRandomTask();
            }
    }

    public PlaneMap? Plane(PlaneState state) => Planes.instantiatedPlanes.Find(p => p.State == state);

    /// <summary>Taps buttons of planes, empty places, pulls the view; opens the album now and then.</summary>
    public void DoSomething()
    {
        StayHere();
        var buttons = World.Scenes.Active.All<UIPlaneButton>().Where(b => Camera.Main!.View.Contains(b.Node.Place)).ToArray();
        switch (random.Next(20))
        {
            case < 11 when buttons.Length > 0: Finger.Tap(buttons[random.Next(buttons.Length)].Node); break;
            case < 16: Finger.TapAt(Somewhere()); break;
            case < 19:
                Finger.Press(Somewhere());
                Finger.MoveTo(Somewhere(), 0.3);
                Finger.Release();
                break;
            default:
                Finger.Tap("album button");
                Finger.Wait(1);
                // while the chest's coins rain, nothing else opens
                if (World.Scenes.Active.Root.Find("close album") is { IsActive: true }) Finger.Tap("close album");
                break;
        }
        Finger.Wait(random.NextDouble() * 3);
    }

    // below the controls in the upper corners
    Vector2 Somewhere() => new(random.Next((int)World.Screen.View.Width), random.Next((int)(0.7f * World.Screen.View.Height)));

    /// <summary>Every taken track has exactly one plane, and a double track and its halves tell the same.</summary>
    public void TracksAgree()
    {
        var standing = Planes.instantiatedPlanes.Where(p => p.State is not (PlaneState.Waiting or PlaneState.ReadyToFly or PlaneState.Flying or PlaneState.TakeOff)).ToArray();
        foreach (var track in Tracks)
        {
            int planes = standing.Count(p => p.CurrentTrack!.Shares(track));
            bool isHalf = track.Size == RunawaySize.OneTrack;
            Assert.True(track.IsFree ? planes == 0 : isHalf ? planes == 1 : planes is 1 or 2, $"track {track.ID} is {(track.IsFree ? "free" : "taken")}, with {planes} planes");
            if (!isHalf) Assert.Equal(track.GetLargeFree(), track.IsFree);
        }
    }
}
