using Airport;
using Engine;
using ZUB;

namespace Assets.Game._Airport_New.Scripts._Munto;

/// <summary>Prepares what a game needs before the hub opens it: its second-visit flags are cleared.</summary>
public sealed class ParametersLoader : Component
{
    public void SetParameters(Scenes scene)
    {
        foreach (string key in GameCard.Of(scene)?.FreshKeys ?? []) World.Current.Saved.Set(key, 0);
    }
}
