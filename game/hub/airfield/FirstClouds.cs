using Airport;
using Engine;

namespace Assets.Game._Airport_New.Scripts.Munto;

/// <summary>Thick clouds sleep over the field until the first game was finished; a new player sees them drift away.</summary>
public sealed class FirstClouds : Component
{
    public required Node cloudFinish;
    public float removeCloundsTime = 5;

    protected override void OnStart()
    {
        // nor do they come back over planes that were left on the ground
        if (World.Current.Saved.GetInt(Fleximo4Parameters.SCENES_AFTER_COMPLETE) > 0 || JSONSerializator.GetSavedPlanes().Count > 0)
        {
            Node.On = false;
            return;
        }
        // the front ones go first; every cloud keeps its height
        float wait = 1;
        foreach (var cloud in Node.Children.Reverse())
        {
            cloud.MoveXTo(cloudFinish.Place.X, removeCloundsTime).With(Eases.InSine).After(wait);
            wait += 0.15f;
        }
        After(removeCloundsTime + wait, () => Node.On = false);
    }
}
