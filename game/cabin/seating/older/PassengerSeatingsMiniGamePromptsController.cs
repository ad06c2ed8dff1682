/*
 * Picks the cloud whose element has the wanted colour, then starts or ends its prompt.
 * SetColorToShowPrompts has to come first, since the other methods work on the cloud it found.
 */
using AirportNew.AirportEnums;
using AirportNew.CommonAbstractClasses;
using AirportNew.CommonInterfaces;

namespace Airport.Seating;

/// <summary>Shows which seat is meant.</summary>
public sealed class PassengerSeatingsMiniGamePromptsController : ABasePromptsController, IHinting, IAwakable
{
    public required CloudPromptObject[] _promptsObject;
    CloudPromptObject? current;

    public void OnAwake()
    {
        foreach (var cloud in _promptsObject) cloud.ShowColor();
    }

    /// <summary>
    /// Gives the first match, or null if no element has the colour; starting and stopping then do
    /// nothing.
    /// </summary>
    public void SetColorToShowPrompts(ColorsEnum color) => current = Array.Find(_promptsObject, cloud => cloud._activeElement.GetColor() == color);
    public CloudPromptObject? GetCurrentPrompt() => current;

    /// <summary>For the youngest it also pulses.</summary>
    public void StartShowPromptsInLevel() => current?.ShowPrompts(pulses: _isTwoPlusChosen);
    public void StopShowPromptsInLevel() => current?.Use();
}
