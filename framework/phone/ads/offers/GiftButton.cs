namespace ZUB;

/// <summary>
/// A present that opens the shop. Where there are films one comes first, and a little film strip on the button says so;
/// a desktop has none, and the present simply opens.
/// </summary>
public static class GiftButton
{
    const string film = "film";

    public static Button Add(Node screen, float x, float y, Vector2? anchor = null, float scale = 0.85f)
    {
        var gift = screen.AddButton("framework/button_gift", x: x, y: y, scale: scale, name: "gift", anchor: anchor);
        gift.Node.Add(new ButtonClickSound());
        gift.Node.AddFrame(film, 76 * scale, 76 * scale, 50 * scale, -40 * scale).Add(new Image("framework/film") { TakesTouch = false });
        gift.Node.Add(new FilmSign { sign = gift.Node.Find(film)! });
        var present = gift.Node.Add(new Rewardet());
        gift.Clicked.Add(present, present.Rewarded);

        // something in it wants to get out: still for three seconds, then it rocks for one
        void Rock(float share)
        {
            float now = Math.Max(0, 4 * share - 3);
            gift.Node.LocalAngle = 7 * MathF.Sin(now * 6 * MathF.PI) * MathF.Sin(now * MathF.PI);
        }
        gift.Node.Add(new Animator { First = "waits", States = new() { ["waits"] = new() { Seconds = 4, Loop = true, Show = Rock } } });
        return gift;
    }

    /// <summary>Is there while a film comes first.</summary>
    sealed class FilmSign : Component
    {
        public required Node sign;

        protected override void OnEnable()
        {
            AdsManager.OnAdsEnabled += Refresh;
            Refresh(true);
        }

        protected override void OnDisable() => AdsManager.OnAdsEnabled -= Refresh;
        void Refresh(bool any) => sign.On = AdsManager.IsAdsEnabled(ADS.AdTypeFlags.Rewarded);
    }
}
