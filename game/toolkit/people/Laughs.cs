namespace Airport;

/// <summary>How people laugh when a finger touches them.</summary>
static class Laughs
{
    /// <summary>The sound; strangers without a voice of their own only chime.</summary>
    public static string Of(string costume) => costume switch
    {
        "loffa" or "hamster_girl" => "smex Vumpi",
        "kavuk" or "leo_son" => "smex dzi2",
        "mother" => "Smex mamu",
        "father" => "Smex Papu leo",
        "leonard" => "Smex dedushki",
        "grandmother" => "Smex2",
        _ => "Syvenir",
    };
}
