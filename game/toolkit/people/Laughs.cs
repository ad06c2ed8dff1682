namespace Airport;

/// <summary>How people laugh: at a finger that tickles them, and out of joy in the duty-free shop.</summary>
static class Laughs
{
    /// <summary>Below the voices: one still understands what is said.</summary>
    public const float Loudness = 0.5f;

    /// <summary>At a finger. Strangers without a voice of their own only chime.</summary>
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

    /// <summary>Out of joy. Only the family does.</summary>
    public static string Laugh(this PersonBase person) => person.type switch
    {
        PersonType.Wumpo => "Emocii Vumpo2",
        PersonType.Kavuk => "dzi 3",
        PersonType.Mama => "Smex mamu2",
        PersonType.Papa => "Smex Papu leo",
        _ => "",
    };

    public static IEnumerator PlayLaughRoutine(this PersonBase person, float delay, bool isLooping = false)
    {
        yield return delay;
        if (person.Laugh() is { Length: > 0 } laugh) AudioController.PlaySound(laugh, volume_override: Loudness, loop: isLooping);
    }
}
