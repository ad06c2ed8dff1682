using AirportNew.CommonAbstractClasses;

namespace AirportNew.GamesInsidePlane;

/// <summary>A part of a game on board, from one choice of the child to the next.</summary>
public sealed class InsidePlaneChain(params Func<float>[] functs) : AChainOfFunctions(functs);
