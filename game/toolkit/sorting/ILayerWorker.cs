namespace Brask;

/// <summary>Marks a component that sorts the pictures below it; others leave them alone.</summary>
public interface ILayerWorker;
