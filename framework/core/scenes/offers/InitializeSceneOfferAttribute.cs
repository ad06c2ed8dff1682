namespace ZUB.SceneManagement;

/// <summary>Marks an offer that the scene loader makes by itself.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class InitializeSceneOfferAttribute : Attribute;
