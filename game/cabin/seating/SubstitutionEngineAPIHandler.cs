using AirportNew.CommonInterfaces;

namespace AirportNew.HelperScriptsCommonToAllGameScenes;

/// <summary>
/// Wakes and starts objects in the order in which they were registered: for a scene whose parts need each other, and for
/// objects that are no components.
/// </summary>
public sealed class SubstitutionEngineAPIHandler : IDisposable
{
    readonly List<IAwakable> _awakableSubstAPIContainer = [];
    readonly List<IStartable> _startableSubstAPIContainer = [];

    public void RegistrateAwakableObject(IAwakable item) => _awakableSubstAPIContainer.Add(item);
    public void DeregistrateAwakableObject(IAwakable item) => _awakableSubstAPIContainer.Remove(item);
    public void RegistrateStartableObject(IStartable item) => _startableSubstAPIContainer.Add(item);
    public void DeregistrateStartableObject(IStartable item) => _startableSubstAPIContainer.Remove(item);

    // whoever is registered meanwhile still gets a turn
    public void CallAwakableObjects() { for (int i = 0; i < _awakableSubstAPIContainer.Count; i++) _awakableSubstAPIContainer[i].OnAwake(); }
    public void CallStartableObjects() { for (int i = 0; i < _startableSubstAPIContainer.Count; i++) _startableSubstAPIContainer[i].OnStart(); }

    public void Dispose()
    {
        _awakableSubstAPIContainer.Clear();
        _startableSubstAPIContainer.Clear();
    }
}
