/*
 * Keeps the offers that may show something during a change of scene, one list per run, sorted by
 * rising priority. The list is filled on first use with an instance of each type marked
 * InitializeSceneOffer; AddOffer and RemoveOffer change it later. CheckAllOffers walks it from the
 * end and notes in the run's state which scene was put off and which came before.
 */
using System.Reflection;
using ZUB.Utility;

namespace ZUB.SceneManagement;

public abstract partial class SceneLoaderBase
{
    static List<ISceneOffer> Offers
    {
        get
        {
            if (run.Value.offers_list == null) InitializeSceneOffers();
            return run.Value.offers_list!;
        }
    }

    public static void InitializeSceneOffers()
    {
        // Stored before the offers are created, so a constructor that calls AddOffer finds this
        // list and does not start the filling again. A second call starts a new list, without the
        // offers added by hand.
        var offers = run.Value.offers_list = new(4);
        foreach (var type in OwnTypes.All.Where(t => t.IsDefined(typeof(InitializeSceneOfferAttribute), false)))
            try
            {
                // The true lets a non-public constructor serve too. A type whose constructor
                // throws or has no parameterless form is logged, and the others still get their
                // turn.
                if (Activator.CreateInstance(type, true) is not ISceneOffer offer) ZUBDebug.SceneLoader.Error($"Offer {type.FullName} are not ISceneOffer");
                else if (!offer.IsEmpty()) offers.Add(offer);
            }
            catch (Exception e) when (e is TargetInvocationException or MissingMethodException) { ZUBDebug.SceneLoader.Exception("create offer", e.InnerException ?? e); }
        offers.Sort(SortByPriority);
    }

    /// <summary>
    /// Lowest first; CheckAllOffers relies on this when it reverses the list.
    /// </summary>
    public static int SortByPriority(ISceneOffer x, ISceneOffer y) => x.priority.CompareTo(y.priority);

    public static void AddOffer(ISceneOffer offer)
    {
        if (offer.IsEmpty() || Offers.Contains(offer)) return;
        Offers.Add(offer);
        Offers.Sort(SortByPriority);
        ZUBDebug.SceneLoader.Log($"Add Scene Offer: {Name(offer)}");
    }

    public static void RemoveOffer(ISceneOffer? offer)
    {
        // Does not build the list just to remove from it.
        if (offer == null || run.Value.offers_list == null) return;
        ZUBDebug.SceneLoader.Log($"Remove Scene Offer: {Name(offer)}");
        run.Value.offers_list.Remove(offer);
    }

    public static void RemoveOffers<T>() where T : ISceneOffer
    {
        // Works on a copy, because RemoveOffer changes the list being read.
        foreach (var offer in Offers.OfType<T>().ToArray()) RemoveOffer(offer);
    }

    /// <summary>
    /// Of several matches, the one with the lowest priority comes back.
    /// </summary>
    public static T? FindOffer<T>() where T : class, ISceneOffer => Offers.OfType<T>().FirstOrDefault();

    static string Name(ISceneOffer offer) => $"{offer.GetType().Name}:{offer.OfferScene()}";

    /// <summary>Asks the offers from the highest priority down, until one shows something.</summary>
    public static OfferReply CheckAllOffers(string current_scene, string target_scene)
    {
        var s = run.Value;
        ZUBDebug.SceneLoader.Log("Check Scene Offers " + (Offers.Count == 0 ? "skipped, offers not found" : "found: " + Offers.Count));
        // Left null unless an offer answers ShownNoAds below; SceneBook.Build changes the current
        // set only while it is null.
        s.suspended_scene = null;
        var reply = OfferReply.Skipped;
        // Priorities 1, 5, 9 are asked as 9, 5, 1. The copy allows offers to be added or removed
        // during the loop.
        foreach (var offer in Offers.AsEnumerable().Reverse().ToArray())
        {
            if (!offer.IsValid())
            {
                ZUBDebug.SceneLoader.Log($"Check Scene Offers removed invalid: {Name(offer)}");
                Offers.Remove(offer);
                continue;
            }
            // If this throws, reply is still Skipped, as any other answer would have ended the
            // loop.
            try { reply = offer.TryShow(current_scene, target_scene); }
            catch (Exception e)
            {
                ZUBDebug.SceneLoader.Exception("offer", e);
                continue;
            }
            if (reply == OfferReply.Skipped) continue;
            // The offer leads to another scene, so the wanted target is kept here.
            if (reply == OfferReply.ShownNoAds) s.suspended_scene = target_scene;
            ZUBDebug.SceneLoader.Log(reply == OfferReply.ShownNoAds
                ? $"Scene Offer redirect to {GetTargetSceneName()}: {Name(offer)}" : $"Scene Offer Shown with Ads: {Name(offer)}");
            break;
        }
        // an offer's own scene is no place to go back to
        if (!Offers.Exists(o => o.OfferScene() is { } own && Same(own, current_scene))) s.previous_scene = current_scene;
        return reply;
    }
}
