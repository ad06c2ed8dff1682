using Assets._Scripts.All;

namespace Assets._Scripts.Game.G1ChooseBag;

/// <summary>The board with the quest: "X3", and three bags of the colour. A tap on it takes it away.</summary>
public sealed class QuestPanel1 : Component
{
    const float fade = 1;

    public required Image[] BagsRenderer;
    public required Label Text;
    /// <summary>The whole board, with a collider on it.</summary>
    public required AlphaGroup look;
    bool _isShow;
    Tween? _fading;

    public void Init(Quest1 quest)
    {
        Text.Text = "X" + quest.Count;
        for (int i = 0; i < BagsRenderer.Length; i++)
        {
            // any colour: one bag of each, and the last place keeps what it had
            var color = quest.Color == Colors.None ? (Colors)(i + 1) : quest.Color;
            if (color <= Colors.Blue) BagsRenderer[i].Picture = Choser1.Look(color, (FormFactor)i);
            BagsRenderer[i].Node.Parent!.On = i < quest.Count;
        }
    }

    public void Show()
    {
        _isShow = Node.On = true;
        Fade(1, () => _isShow = false);
    }

    public void Hide()
    {
        if (_isShow) return;
        Fade(0, () => Node.On = false);
    }

    void Fade(float alpha, Action done)
    {
        look.Node.Need<Collider>().Enabled = alpha > 0;     // a quick child reaches through the fading board
        _fading?.Kill();
        _fading = look.FadeTo(alpha, fade).OnDone(done);
    }
}
