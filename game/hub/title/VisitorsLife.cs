/*
 * Plays an endless scene at a ticket desk with two visitors and one seller. StartVisitorLifeCycle
 * starts a Visitor routine every 15 seconds, taking the two persons in turn, and does not wait for
 * it to end, so visits overlap. Each visit is a chain of timed waits: walk in, talk, receive the
 * ticket, walk off. Both visits share the seller, the seller's and the table's ticket and the last
 * skin, so a changed wait must still keep their desk scenes apart.
 */
using Randomizer.ListRandom;

namespace MainMenuBG;

/// <summary>Travellers come to the ticket desk one after another, have a chat, get a ticket and leave with it.</summary>
public sealed class VisitorsLife : Component
{
    static readonly Living<VisitorsLife> instance = new();
    public static VisitorsLife? Instance => instance.Value;

    public required PersonBase visitor_first, visitor_second, wumpo_seller;
    public required Node startPointForVisitor, middlePointForVisitor, pointForVisitor;
    public required Node bilet_visitor_first, bilet_visitor_second, bilet_seller, bilet_table;

    public visitorSkins _olderSkin;
    public List<visitorSkins> _skins = [];

    protected override void OnWake() => instance.Value = this;

    /// <summary>Every 15 seconds somebody comes. A visit takes longer: while one leaves, the next walks in.</summary>
    public IEnumerator StartVisitorLifeCycle()
    {
        while (true)
        {
            // Fills the empty list before the first visitor is dressed. With only two skins,
            // leaving out the last one would leave no choice.
            if (_skins.Count <= 2) _skins = [.. Sandbox.Instance!.skinsVisitor];
            Run(Visitor(visitor_first, bilet_visitor_first));
            yield return 15f;
            Run(Visitor(visitor_second, bilet_visitor_second));
            yield return 15f;
        }
    }

    public IEnumerator Visitor(PersonBase visitor, Node ticket)
    {
        ticket.On = false;
        Dress(visitor);
        Stand(visitor, 1);
        var inHand = bilet_seller.Need<Sprite>();
        // The visit before left this at 10.
        inHand.Order = 5;
        Walk(visitor, middlePointForVisitor);
        yield return 5f;

        visitor.Play(AnimatorState.idle_talk, false);
        yield return 2f;
        visitor.Play(AnimatorState.Idle1);
        wumpo_seller.Play(AnimatorState.Idle_talk, false);
        yield return 2f;
        wumpo_seller.Play(AnimatorState.Idle);
        yield return 2f;

        bilet_seller.On = true;
        wumpo_seller.Play(AnimatorState.take_passport, false);
        yield return 0.7f;
        inHand.Order = 10;
        yield return 0.1f;
        bilet_seller.On = false;
        bilet_table.On = true;
        yield return 1f;

        wumpo_seller.Play(AnimatorState.Idle);
        Walk(visitor, pointForVisitor);
        yield return 2f;
        visitor.Play(AnimatorState.Wumpo_bilet, false);
        yield return 0.3f;
        // The ticket passes from table to visitor at 15.1 seconds; the next visitor, who started
        // at 15, needs the table only at about 26.8.
        ticket.On = true;
        bilet_table.On = false;
        Stand(visitor, -1);
        yield return 0.2f;
        visitor.Play(AnimatorState.idle_talk, false);
        yield return 2f;

        Walk(visitor, startPointForVisitor);
        // The waits so far add up to 17.3 seconds, so the visit ends after 27.3 to 29.3, before
        // the same person starts again at 30.
        yield return 5 + Chance.Range(5f, 7f);
        ticket.On = false;
    }

    /// <summary>Somebody else each time.</summary>
    void Dress(PersonBase visitor)
    {
        // None means that nobody has come yet, so there is no skin to leave out.
        _olderSkin = _olderSkin == visitorSkins.None ? RandomList.RandomInList(_skins) : RandomList.RandomInList(_skins, [_olderSkin]);
        visitor.GetPersonAnimator().GetSkeletonAnimation().Figure.Costume = _olderSkin.Costume();
    }

    /// <summary>In front of the other visitor, or behind.</summary>
    static void Stand(PersonBase visitor, float z) => visitor.Node.Position = visitor.Node.Position with { Z = z };

    static void Walk(PersonBase visitor, Node goal) =>
        visitor.GetPersonMovement().MoveTo(goal.Position, moveAnimation: AnimatorState.Walk, stateAfterMove: AnimatorState.Idle_Wumpo);
}
