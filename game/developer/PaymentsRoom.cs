/*
 * Tries out the payment overlays in an endless routine. Till makes a card and a cash overlay for
 * the same amount, shows them in turn and goes on when each has been switched off.
 */
namespace Airport;

/// <summary>Both ways of paying, one after the other: first the card, then cash, then the next amount.</summary>
[SceneContent("Payments", Set = ContentSet.Developer)]
sealed class PaymentsRoom : SceneBuilder
{
    protected override void Build()
    {
        Camera(5);
        Picture("places/ticket_hall");
        Add("Game", new Till());
    }

    sealed class Till : Component
    {
        protected override void OnStart() => Run(Pay());

        static System.Collections.IEnumerator Pay()
        {
            // The amount falls from 38 to 5 and then starts at 38 again.
            for (int amount = 38; ; amount = amount > 5 ? amount - 1 : 38)
            {
                var info = new PaymentInfo { cost = amount };
                Node card = PaymentOverlays.Card(info).Copy(on: false).Node, cash = PaymentOverlays.Cash(info).Copy(on: false).Node;
                foreach (var payment in new[] { card, cash })
                {
                    payment.On = true;
                    yield return Wait.While(() => payment.On);
                    // The overlay is only switched off when it closes, so it is removed here, or
                    // each round would leave two more behind.
                    payment.Destroy();
                    yield return 0.5f;
                }
            }
        }
    }
}
