/*
 * Turns a request, made of a dialog kind and a ticket colour, into one of the dialog objects made
 * in SetDialogsInContainer. These objects are kept and used again, so GetDialog writes the colour
 * into those that name one each time before it hands them out.
 */
using AirportNew.AirportEnums;
using AirportNew.Character;
using AirportNew.CommonAbstractClasses;
using AirportNew.TypeOfDialogEnumContainer;
using static Airport.Seating.DialogsPassengerSeatingMiniGameEnum;

namespace Airport.Seating;

public enum DialogsPassengerSeatingMiniGameEnum
{
    TAKE_YOUR_PLACE_IN_CABIN_FULL, TAKE_YOUR_PLACE_IN_CABIN_SHORT, NOT_YOUR_PLACE, NOW_GO_TO_YOUR_SEAT, ALL_PASSENGERS_ON_PLACES, SUITCASES_LIE_WRONG,
}

/// <param name="Color">Of the ticket that is spoken about.</param>
public sealed record PassengersSeatingMiniGameDialogEnumContainer(DialogsPassengerSeatingMiniGameEnum Dialog, ColorsEnum Color) : ITypeOfDialogEnumContainer;

/// <summary>Lets the stewardess speak.</summary>
public sealed class PassengersSeatingMiniGameDialogController : ADialogController
{
    public required ACharacter _stewardess;
    Dictionary<DialogsPassengerSeatingMiniGameEnum, ADialog> _dialogContainer = [];

    /// <summary>
    /// A value of the enum without an entry here makes the lookup in GetDialog throw a
    /// KeyNotFoundException.
    /// </summary>
    protected override void SetDialogsInContainer() => _dialogContainer = new()
    {
        [TAKE_YOUR_PLACE_IN_CABIN_FULL] = new StewardessGoAndTakePlaceDialogFull(_soundManager, _stewardess),
        [TAKE_YOUR_PLACE_IN_CABIN_SHORT] = new StewardessGoAndTakePlaceDialogShort(_soundManager, _stewardess),
        [NOT_YOUR_PLACE] = new StewardessNotYourPlaceDialog(_soundManager, _stewardess),
        [NOW_GO_TO_YOUR_SEAT] = new StewardessCameToCabinDialog(_soundManager, _stewardess),
        [ALL_PASSENGERS_ON_PLACES] = new StewardessAllPassengersOnPlaceDialog(_soundManager, _stewardess),
        [SUITCASES_LIE_WRONG] = new StewardessBagsNotAllrightDialog(_soundManager, _stewardess),
    };

    protected override ADialog GetDialog(ITypeOfDialogEnumContainer dialog)
    {
        var asked = (PassengersSeatingMiniGameDialogEnumContainer)dialog;
        // Only an AColorDialog takes the colour; for ALL_PASSENGERS_ON_PLACES the cast gives null
        // and the colour is ignored. NOT_YOUR_PLACE with BLACK has its last word replaced and
        // becomes sds-13, sds-2, sds-10.
        var answer = _dialogContainer[asked.Dialog];
        (answer as AColorDialog)?.SetInfoAboutTicketColor(asked.Color);
        return answer;
    }
}
