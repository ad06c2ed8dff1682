using Engine;
using SkiaSharp;

namespace ZUB;

/// <summary>Asks for the code. Enter checks it, Escape leaves; who guesses has to wait now and then.</summary>
sealed class AccessGate : Component
{
    const int guesses = 5;
    const double pause = 10;

    static readonly PerRun<(int Wrong, double ShutUntil)> tried = new();

    public required Action Passed;
    Node gate = null!;
    InputField code = null!;

    protected override void OnStart()
    {
        gate = Node.AddFrame("gate", 600, 320);
        gate.Add(new Column { Spacing = 20 });
        code = CanvasConstructor.AddInputField(gate);
        code.Kind = InputKind.Pin;
        code.Entered.Add(this, Check);
        CanvasConstructor.AddButton(gate, "Enter", () => Check(code.Text)).Node.Name = "enter code";
        CanvasConstructor.AddButton(gate, "Cancel", HiddenMenuScene.Back).Node.Name = "cancel code";
        code.Focus();
    }

    protected override void OnUpdate()
    {
        if (World.Current.Input.Pressed(Key.Escape)) HiddenMenuScene.Back();
    }

    void Check(string typed)
    {
        var (wrong, shutUntil) = tried.Value;
        string wanted = ZUBSettings.settings.hidden_menu_code;
        if (Time.RealNow >= shutUntil && wanted != "" && typed == wanted)
        {
            tried.Value = default;
            gate.Destroy();
            Enabled = false;
            Passed();
            return;
        }
        if (Time.RealNow >= shutUntil && typed != "") tried.Value = ++wrong % guesses == 0 ? (wrong, Time.RealNow + pause) : (wrong, shutUntil);
        code.Text = "";
        code.Focus();
    }
}
