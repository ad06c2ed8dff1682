/*
 * Builds a PIN field with two buttons and hands control on through Passed once the typed text
 * equals the code in the settings. The field's Entered event and the Enter button both run Check,
 * while OnUpdate rewrites the title and goes back on Escape or after idle time. The record of
 * wrong guesses is static and kept for the run, so leaving and coming back does not reset it.
 */
using SkiaSharp;

namespace ZUB;

/// <summary>
/// Asks for the code, which can be typed at once. Enter checks it, Escape leaves; who guesses has to wait now and then.
/// A child that came here by hitting keys is soon back in its game.
/// </summary>
sealed class AccessGate : Component
{
    const int guesses = 5;
    const double pause = 10, patience = 10;

    static readonly SKColor grey = new(190, 200, 200);
    static readonly TextStyle words = new() { Size = 26, Colour = SKColors.Black, BestFit = true };
    static readonly PerRun<(int Wrong, double ShutUntil)> tried = new();

    public required Action Passed;
    Label title = null!;
    InputField code = null!;

    static double Left => tried.Value.ShutUntil - Time.RealNow;

    protected override void OnStart()
    {
        title = Node.AddFrame("title", 420, 30, 0, 104).Add(new Label("", words with { Colour = SKColors.White }));
        var box = Node.AddFrame("code", 420, 64, 0, 40);
        box.Add(new Image { Round = 6 });
        code = box.Add(new InputField { Kind = InputKind.Pin, Label = box.AddText("", words with { Size = 44 }) });
        code.Entered.Add(this, Check);
        Button("Enter", 108, () => Check(code.Text));
        Button("Cancel", -108, HiddenMenuScene.Back);
        code.Focus();
    }

    void Button(string name, float x, Action click)
    {
        var button = Node.AddFrame(name, 204, 56, x, -36);
        button.Add(new Image { Colour = grey, Round = 6 });
        button.AddText(name, words);
        button.Add(new Button(click));
    }

    protected override void OnUpdate()
    {
        title.Text = Left > 0 ? $"Too many guesses: wait {Math.Ceiling(Left)} s" : "Code for developers";
        // Idle time counts from the last touch or the end of the wait, whichever is later, so
        // sitting out a wait of 10 s does not itself lead back to the game.
        bool forgotten = Time.RealNow - Math.Max(World.Current.Input.LastTouched, tried.Value.ShutUntil) > patience;
        if (forgotten || World.Current.Input.Pressed(Key.Escape)) HiddenMenuScene.Back();
    }

    void Check(string typed)
    {
        string wanted = ZUBSettings.settings.hidden_menu_code;
        if (Left <= 0 && wanted != "" && typed == wanted)
        {
            tried.Value = default;
            Node.Destroy();
            Passed();
            return;
        }
        if (Left <= 0 && typed != "")
        {
            int wrong = tried.Value.Wrong + 1;
            // The count goes on after a wait: wrong guesses 5, 10 and 15 each shut the gate for 10
            // s, and those between store 0, which leaves it open.
            tried.Value = (wrong, wrong % guesses == 0 ? Time.RealNow + pause : 0);
        }
        code.Text = "";
        code.Focus();
    }
}
