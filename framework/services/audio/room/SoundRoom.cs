using SkiaSharp;
using ZUB.Localization;

namespace ZUB.Audio;

/// <summary>Lists the game's sounds, plays the one that is tapped and shows its words.</summary>
public sealed class SoundRoom : Component
{
    const int MostLines = 100;
    static readonly TextStyle lineStyle = new() { Size = 32, Align = TextAlign.Left, Wrap = false, BestFit = true };
    static readonly SKColor plain = new(0xFFF3F7FC), chosen = new(0xFFFFE9A8);

    public required InputField search;
    public required Node lines;
    public required Label hint, clip_name, about, english, russian;
    public required Slider position;
    public Image play = null!;

    readonly ClipNote[] notes = ClipNote.ReadAll();
    ClipNote? note;
    PlayingSound sound = PlayingSound.Empty;

    protected override void OnStart()
    {
        search.Changed.Add(this, List);
        position.Changed.Add(this, share => sound.Time(share * Length));
        List(search.Text);
        Show(notes[0]);
    }

    float Length => (float)(sound.Clip()?.Length ?? 0);

    void List(string wanted)
    {
        hint.Node.On = wanted == "";
        foreach (var line in lines.Children.ToArray()) line.Destroy();
        var found = notes.Where(n => n.Speaks(wanted)).ToArray();
        foreach (var n in found.Take(MostLines))
        {
            Node line = lines.AddFrame(n.Path, 0, 58);
            line.Add(new Image { Colour = n == note ? chosen : plain, Round = 14 });
            line.Add(new Button(() => Choose(n)));
            line.AddText(n.Path, lineStyle, margin: 14);
        }
        if (found.Length > MostLines) lines.AddFrame("more", 0, 58).AddText($"and {found.Length - MostLines} more: write a word above", lineStyle, 14);
    }

    void Choose(ClipNote n)
    {
        Show(n);
        Speak(LocalizationManager.GetLanguage());
    }

    void Show(ClipNote n)
    {
        note = n;
        foreach (var line in lines.Children)
            if (line.Get<Image>() is { } image) image.Colour = line.Name == n.Path ? chosen : plain;
        (clip_name.Text, english.Text, russian.Text) = (n.Path, n.English, n.Russian);
        about.Text = $"{(n.Speaker == "" ? n.Kind : n.Speaker)}, {ClipStore.Find(n.Path, LocalizationManager.GetLanguage())?.Length ?? 0:0.0} s";
    }

    /// <summary>Plays the chosen sound as it is heard in a language.</summary>
    public void Speak(Languages.Language language)
    {
        if (note == null) return;
        sound.Stop();
        sound = AudioController.PlaySound(ClipStore.Find(note.Path, language), note.Group, loop: note.Group == StreamGroup.MUSIC);
    }

    public void PlayOrStop()
    {
        if (sound.IsPlaying()) sound.Stop(); else Speak(LocalizationManager.GetLanguage());
    }

    protected override void OnUpdate()
    {
        play.Picture = sound.IsPlaying() ? "controls/button_pause" : "controls/button_play";
        position.Set(sound.IsPlaying() && Length > 0 ? sound.Time() / Length : 0);
    }
}
