namespace Assets.Game._Airport_New.Scripts._Munto;

/// <summary>The names under which progress is remembered. Nobody spells them anywhere else.</summary>
public static class Fleximo4Parameters
{
    /// <summary>1: the cockpit was entered before, 0: the next visit is a first one.</summary>
    public static readonly string PREFLIGHT_SCENE_ENTERED_SECOND_TIME = "isPLEnteredSecondTime";
    /// <summary>The same for the safety briefing.</summary>
    public static readonly string SM_SCENE_ENTERED_SECOND_TIME = "_isSMEnteredSecondTime";
    /// <summary>The briefing and the cockpit each go through several scenes: 1 while the child is on the way back to the first.</summary>
    public static readonly string IS_SECURITY_SECOND_SCENE = "IS_SECURITY_SECOND_SCENE", IS_PREFLIGHT_INSPECTION_SECOND_SCENE = "IS_PREFLIGHT_INSPECTION_SECOND_SCENE";
    public static readonly string IS_TWO_PLUS_CHOOSEN = "IsTwoPlusChosen";
    /// <summary>The highest level that was finished.</summary>
    public static readonly string SCENES_GAMES_COMPLETE = "scenes_games_complete";
    /// <summary>How many games were finished.</summary>
    public static readonly string SCENES_AFTER_COMPLETE = "scenes_after_complete";
    /// <summary>Follows the finished games one level at a time.</summary>
    public static readonly string LEVEL_FINGER = "level_finger";
    public static readonly string FLIGHT_GAME_TUTORIAL_SHOWN = "flight_tutorial_shown";
}
