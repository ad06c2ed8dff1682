using System.Numerics;
using Engine;
using ZUB;

namespace Airport;

/// <summary>
/// What people do as steps of an <see cref="AChainOfFunctions"/>: they begin at once, and the seconds until they are done are answered.
/// </summary>
public static class PersonSteps
{
    const float breath = 0.5f;
    /// <summary>Hummed in place of a line that nobody has recorded.</summary>
    const string hum = "hm_hm";

    /// <summary>Speaks lines one after another. Whoever speaks right now breaks off.</summary>
    public static float StartDialog(this PersonBase person, params string[] lines)
    {
        string[] heard = [.. lines.Select(line => AudioController.GetSound(line) == null ? hum : line)];
        person.SayAtOnce(heard);
        return heard.Sum(LocalizationExt.GetSoundLength) + breath;
    }

    /// <summary>Walks to a place, so many units a second, and its steps are heard.</summary>
    public static float Move(this PersonBase person, Vector2 target, float speed)
    {
        float seconds = Vector2.Distance(person.Node.Place, target) / speed;
        person.Run(person.GetPersonMovement().MoveTo(new(target, 0), null, person.GetWalkAnimatorState(), AnimatorState.Idle1, speed: seconds).WithSteps());
        return seconds;
    }
}
