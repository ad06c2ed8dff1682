using Airport.VehicleService;
using Assets.Game._Airport_New.Scripts._Munto;

namespace Tests;

/// <summary>A child who was sent to a service game by one of three planes on the field.</summary>
static class ServiceVisit
{
    public static (World World, Finger Finger) Open(Scenes scene, int seed, int plane = 7) => GamePlay.Open(scene, seed, remembers: saved =>
    {
        saved.Set(SentPlane.Key, plane);
        JSONSerializator.SavePlanes([.. new[] { 3, plane, 9 }.Select((id, track) => new PlaneData(id, track, 0, (int)PlaneState.Repair, 1))]);
    });

    /// <summary>The map is reached, and the plane that was sent is the only one that is looked after.</summary>
    public static void EndsOnTheMap(Finger finger, int plane = 7)
    {
        var saved = World.Current.Saved;
        Assert.True(finger.Until(() => NewSaveStatus.Instance is not { nextlevel: true }, 30), "the job never ends");
        Assert.Equal([(3, PlaneState.Repair), (plane, PlaneState.Committed), (9, PlaneState.Repair)],
            JSONSerializator.GetSavedPlanes().Select(p => (p.planeId, (PlaneState)p.planeState)));
        Assert.True(finger.Until(() => GamePlay.IsOnTheMap, 10), "the map is never reached");
        Assert.False(saved.Has(Fleximo4Parameters.SCENES_AFTER_COMPLETE));
    }
}
