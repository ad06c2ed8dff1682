using Airport.Cabin;
using AirportNew.AirportEnums;
using AirportNew.Character;
using AirportNew.CommonAbstractClasses;
using AirportNew.SoundManager;

namespace Airport.Seating;

/// <summary>Lines of the stewardess. She talks with her hands as long as she is heard.</summary>
public abstract class AStewardessDialog(ISoundManager soundManager, ACharacter stewardess, params string[] lines) : ATalk(soundManager, stewardess, 0.5f, lines);

/// <summary>For all who board.</summary>
public sealed class StewardessGoAndTakePlaceDialogFull(ISoundManager soundManager, ACharacter stewardess) : AStewardessDialog(soundManager, stewardess, "sds-1");

/// <summary>For the one at the door: names the colour of the ticket.</summary>
/// <param name="place">Which of the words it is.</param>
public abstract class AColorDialog(ISoundManager soundManager, ACharacter stewardess, Index place, params string[] words) : AStewardessDialog(soundManager, stewardess, words)
{
    protected const string Color = "sds-4";

    public void SetInfoAboutTicketColor(ColorsEnum color) => lines[place] = color switch
    {
        ColorsEnum.BLACK => "sds-10",
        ColorsEnum.GRAY => "sds-12",
        _ => color.Seen().Line(),
    };
}

public sealed class StewardessGoAndTakePlaceDialogShort(ISoundManager soundManager, ACharacter stewardess) : AColorDialog(soundManager, stewardess, ^1, "sds-2", Color);
public sealed class StewardessNotYourPlaceDialog(ISoundManager soundManager, ACharacter stewardess) : AColorDialog(soundManager, stewardess, ^1, "sds-13", "sds-2", Color);
/// <summary>A quick child has not heard the colour yet.</summary>
public sealed class StewardessCameToCabinDialog(ISoundManager soundManager, ACharacter stewardess) : AColorDialog(soundManager, stewardess, 0, Color, "sds-14");
public sealed class StewardessAllPassengersOnPlaceDialog(ISoundManager soundManager, ACharacter stewardess) : AStewardessDialog(soundManager, stewardess, "sds-15");
public sealed class StewardessBagsNotAllrightDialog(ISoundManager soundManager, ACharacter stewardess) : AStewardessDialog(soundManager, stewardess, "sds-16");
