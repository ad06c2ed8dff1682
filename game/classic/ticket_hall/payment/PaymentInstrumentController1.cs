namespace Airport.Classic;

/// <summary>Draws how the family pays today, and lays it out when the time has come.</summary>
public sealed class PaymentInstrumentController1
{
    APaymentInstrument1? payment;

    /// <param name="parent">The hall: the counter lies in it.</param>
    /// <param name="typeOfGame">0: for the youngest.</param>
    public void SetPayment(Node parent, int typeOfGame)
    {
        bool isCash = Chance.Below(2) == 1;
        TypeOfPaimentContainer1.SetTypeOfPaiment(isCash ? 1 : 0);
        var template = (typeOfGame == 0, isCash) switch
        {
            (true, false) => PayDesks.TerminalTwoPlus,
            (true, true) => PayDesks.MoneyTwoPlus,
            (false, false) => PayDesks.Terminal,
            (false, true) => PayDesks.Money,
        };
        // it wakes at once, to hear what the tickets cost, and hides itself
        payment = template.Copy(parent);
    }

    public void ChangeState(bool state)
    {
        // an advertisement would lie on the drawer and on the terminal
        if (state) AdsManager.HideSmallBanner(); else AdsManager.ShowSmallBanner();
        if (payment.Alive()) payment.Node.On = state;
    }
}
