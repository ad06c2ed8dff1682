namespace Airport.Classic;

/// <summary>Somebody on a node who speaks, and can be stopped.</summary>
public interface IStopsPhrase { void StopPhrase(); }
