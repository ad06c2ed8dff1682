namespace ZUB.SceneManagement;

/// <summary>How one scene gives way to the next. Default: as the settings say.</summary>
public enum TransitionMethod { Default, Tween, None }
