using RateUsAnimations;

namespace RateMePlugin;

/// <summary>Builds the card with its five stars, for the scene and for the overlay. Both measure 800 × 600.</summary>
static class RateMeCard
{
    const int stars = 5, firstGoodStar = 3;

    [Template(RateMeModule.resourcesFolderName + "RateMeCanvas")]
    public static void Build(Node root)
    {
        root.NeedFrame().Fill();
        var dialog = root.AddFrame("dialog", on: false);        // wakes as a whole
        dialog.NeedFrame().Fill();
        var veil = dialog.AddFrame("veil");
        veil.NeedFrame().Fill(-2000);
        dialog.Add(new PanelScript { background = veil.Add(new Image { Colour = new(0xFF2E3DA6) }) });

        var card = dialog.AddFrame("card", 700, 440);
        card.Add(new Image("framework/star_card") { OwnSize = true });
        var clouds = Clouds(card);
        string language = Languages.GetLanguage() == Languages.Language.Russian ? "Russian" : "English";
        var title = card.AddFrame("title", 420, 70, 0, 165).Add(new Image($"framework/title_{language}") { TakesTouch = false });
        var sky = Stars(card);
        var question = card.AddFrame("question", 580, 50, 0, 98);
        question.Add(new Label("", new() { Size = 32, Bold = true, BestFit = true, Wrap = false, Colour = new(0xFF2F4B8F) }));
        question.Add(new TextScript());

        var glow = card.AddFrame("glow", 260, 190, 0, -160);
        glow.Add(new Image(new Picture("framework/rate_button").Only("glow")) { TakesTouch = false });
        RateButton(card);
        card.AddButton("framework/button_close", x: 338, y: 206, scale: 0.5f, name: "close").Node.Add(new CloseButton());
        Friend(dialog, "loffa", 0.29f, -160);
        Friend(dialog, "kavuk", 0.71f, 160);
        dialog.Add(new RateUsAnimator { _stars = sky, _clouds = clouds, _buttonInteractableEffect = glow, _rateUsText = title });
        dialog.On = true;
    }

    static void RateButton(Node card)
    {
        var rate = card.AddFrame("rate", 150, 90, 0, -160);
        rate.Add(new Image(new Picture("framework/rate_button").Without("glow")) { OwnSize = true });
        var pulse = new AnimatedState { Loop = true, Seconds = 0.8f, Show = t => rate.Size = 1.04f - 0.04f * MathF.Cos(t * MathF.Tau) };
        rate.Add(new RateButtonScript { btn = rate.Add(new Button()), animator = rate.Add(new Animator { First = "pulse", States = new() { ["pulse"] = pulse }, Enabled = false }) });
    }

    static StarsAnimator Stars(Node card)
    {
        var window = card.AddFrame("stars", 660, 200, 0, 4);
        window.Add(new ClipArea());
        Node[] all = [.. Enumerable.Range(0, stars).Select(i => window.AddFrame($"star {i + 1}", 104, 104, X(i)))];
        return window.Add(new StarsAnimator
        {
            Enabled = false,
            _rectTransforms = all,
            _animators = [.. all.Select((star, i) => Star(star, i >= firstGoodStar))],
            _apearanceEffect = [.. all.Select((_, i) => LittleStars(window, X(i), count: 8, size: 9, speed: 60, spread: 360))],
            _rateEffect = [.. all.Select((_, i) => LittleStars(window, X(i), count: 12, size: 16, speed: 130, spread: 130))],
        });
    }

    static float X(int star) => (star - stars / 2) * 110;

    /// <summary>An unlit star, over it the lit one that a touch brings out, over that the light that runs across.</summary>
    static Animator Star(Node star, bool positive)
    {
        star.Add(new Image("framework/star_waits") { TakesTouch = false });
        var lit = star.AddFrame("lit");
        lit.NeedFrame().Fill();
        lit.Add(new StarScript { positive = positive, starImage = lit.Add(new Image("controls/star_lit")) });
        var shine = star.AddFrame("shine");
        shine.NeedFrame().Fill();
        var light = shine.Add(new Image { TakesTouch = false });
        Picture[] steps = [.. Enumerable.Range(1, 7).Select(i => new Picture("framework/star_shine").Only($"light-{i}"))];

        void Rest() => (star.Size, light.Alpha) = (1, 0);
        void Shine(float t)
        {
            int step = (int)(t * 5 * steps.Length);         // crosses in 0.4 s, then pauses
            light.Alpha = step < steps.Length ? 1 : 0;
            light.Picture = steps[Math.Min(step, steps.Length - 1)];
        }
        return star.Add(new Animator
        {
            First = "rests",
            States = new()
            {
                ["rests"] = new() { OnEnter = Rest },
                ["breathes"] = new() { OnEnter = Rest, Loop = true, Show = t => star.Size = 1.03f - 0.03f * MathF.Cos(t * MathF.Tau) },
                ["shines"] = new() { OnEnter = Rest, Loop = true, Seconds = 2, Show = Shine },
            },
        }.When(a => a.GetBool("IsActive"), "breathes")
            .When(a => !a.GetBool("IsActive") && a.GetBool("IsGlare"), "shines")
            .When(a => !a.GetBool("IsActive") && !a.GetBool("IsGlare"), "rests"));
    }

    static Particles LittleStars(Node window, float x, int count, float size, float speed, float spread) =>
        window.AddFrame("little stars", 10, 10, x).Add(new Particles
        {
            Pictures = ["framework/little_star"], Burst = count, Size = (size, size * 1.6f), Speed = (speed, speed * 2),
            Life = (0.4f, 0.8f), Gravity = new(0, -200), Spread = spread, Spin = (-200, 200),
        });

    static CloudsAnimator Clouds(Node card)
    {
        var window = card.AddFrame("clouds", 672, 350, 0, -25);
        window.Add(new ClipArea { Round = 37 });
        Node Cloud(float x, float y, Picture picture)
        {
            var cloud = window.AddFrame("cloud", 200, 110, x, y);
            cloud.Add(new Image(picture) { TakesTouch = false });
            return cloud;
        }
        var plain = new Picture("framework/rate_cloud").Without("face");        // lies behind the button
        return window.Add(new CloudsAnimator { _rectTransforms = [Cloud(-165, -98, "framework/rate_cloud"), Cloud(0, -124, plain), Cloud(165, -98, "framework/rate_cloud")] });
    }

    /// <summary>Watches from a cloud beside the card; in narrow windows in front of its corner.</summary>
    static void Friend(Node dialog, string costume, float share, float x)
    {
        var place = dialog.AddFrame($"{costume}'s place", 10, 10, x, -236, anchor: new(share, 0.5f));
        place.AddFrame("cloud", 172, 95, 0, -16).Add(new Image(new Picture("framework/rate_cloud").Only("cloud")) { TakesTouch = false });
        var friend = place.AddFrame(costume, 10, 10);
        friend.Turn = x > 0 ? 180 : 0;
        friend.Size = 0.56f;
        var figure = friend.Add(new FigureRenderer(costume, "Idle_Kavuk"));
        StarScript.OnStarClicked.Add(figure, star => figure.Play(star.Positive ? "Happy" : "Idle_Kavuk"));
    }
}
