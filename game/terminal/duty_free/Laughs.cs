/*
 * Picks a laugh by the person's type and plays it after a delay; a type without one gets an empty
 * name, and the routine then plays nothing.
 */
namespace Korvo.DutyFree;

/// <summary>Everybody of the family laughs in a way of their own.</summary>
static class Laughs
{
    public static string Laugh(this PersonBase person) => person.type switch
    {
        PersonType.Wumpo => "Emocii Vumpo2", PersonType.Kavuk => "dzi 3", PersonType.Mama => "Smex mamu2", PersonType.Papa => "Smex Papu leo", _ => "",
    };

    public static IEnumerator PlayLaughRoutine(this PersonBase person, float delay, bool isLooping = false)
    {
        yield return delay;
        if (person.Laugh() is { Length: > 0 } laugh) AudioController.PlaySound(laugh, loop: isLooping);
    }
}
