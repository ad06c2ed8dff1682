namespace MainMenuBG;

/// <summary>What a visitor of the ticket desk can look like.</summary>
public enum visitorSkins { None, PandaMama, PandaPapa, FoxMama, LeoPapa, PumaMama, PigMama, PigPapa, WumpoPapa }

static class VisitorCostumes
{
    /// <summary>The costume of <c>assets/people</c> that shows it.</summary>
    public static string Costume(this visitorSkins skin) => skin switch
    {
        visitorSkins.PandaMama => "panda_mama",
        visitorSkins.PandaPapa => "panda_papa",
        visitorSkins.FoxMama => "fox_mama",
        visitorSkins.LeoPapa => "leo_papa",
        visitorSkins.PumaMama => "puma_mama",
        visitorSkins.PigMama => "pig_mama",
        visitorSkins.PigPapa => "pig",
        _ => "father",
    };
}
