namespace Scaner;

/// <summary>An ear of the scanner: it lights up for a moment and sounds.</summary>
public sealed class ScannerLamp : Component
{
    public const string TRIGGER_CORRECT = "correct", TRIGGER_INCORRECT = "incorrect";
    const float lit = 1.5f;

    public string _correctSoundName = "lamp_correct", _incorrectSoundName = "lamp_incorrect";
    Animator _animator = null!;

    protected override void OnWake()
    {
        var sprite = Node.Need<Sprite>();
        var (off, on) = (sprite.Picture!, sprite.Picture!.With("lamp:on"));
        _animator = Node.Add(new Animator
        {
            First = "off",
            States = new() { ["off"] = new() { OnEnter = () => sprite.Picture = off }, ["on"] = new() { Seconds = lit, Next = "off", OnEnter = () => sprite.Picture = on } },
        }.On(TRIGGER_CORRECT, "on").On(TRIGGER_INCORRECT, "on"));
    }

    public void Correct()
    {
        PlayCorrectSound();
        _animator.Trigger(TRIGGER_CORRECT);
    }

    public void Incorrect()
    {
        PlayIncorrectSound();
        _animator.Trigger(TRIGGER_INCORRECT);
    }

    public void PlayCorrectSound() => AudioController.PlaySound(_correctSoundName);
    public void PlayIncorrectSound() => AudioController.PlaySound(_incorrectSoundName);
}
