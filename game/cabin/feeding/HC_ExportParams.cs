using AirportNew.ContainersOfSendParametersBetweenScenes;

namespace AirportNew.GamesInsidePlane.HarmfulPassengerMiniGame;

/// <summary>What lunch tells the evening after it: only for which age the child plays.</summary>
public sealed class HC_ExportParams : AContainerOfParams;
