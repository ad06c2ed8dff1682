using RateMePlugin;

namespace RateUsAnimations;

/// <summary>Runs the show: the title brightens, the stars fly in, then the clouds.</summary>
public sealed class RateUsAnimator : Component
{
    public required StarsAnimator _stars;
    public required CloudsAnimator _clouds;
    public required Node _buttonInteractableEffect;
    public required Image _rateUsText;
    public float _textShowTime = 2;
    public bool _toAnimateStars = true, _toAnimateClouds = true, _toAnimateText = true;

    protected override void OnWake()
    {
        if (_toAnimateText) _rateUsText.Alpha = 0.5f;
        _stars.Enabled = _toAnimateStars;
        _clouds.Node.On = _buttonInteractableEffect.On = false;
        StarScript.OnStarClicked.Add(this, OnStarClicked);
    }

    protected override void OnStart() => Run(Show());

    IEnumerator Show()
    {
        if (_toAnimateText) _rateUsText.FadeTo(1, _textShowTime).With(Eases.Linear);
        if (_toAnimateStars) yield return _stars.Show();
        if (!_toAnimateClouds) yield break;
        _clouds.Node.On = true;
        yield return _clouds.Show();
    }

    void OnStarClicked((bool Positive, float X) star)
    {
        _stars.ActivateGlare(star.X);
        _buttonInteractableEffect.On = true;
    }
}

/// <summary>Five stars fly up one after the other, shine, and answer a touch. An active star breathes, one with a glare shines.</summary>
public sealed class StarsAnimator : Component
{
    const string isGlare = "IsGlare", isActive = "IsActive";

    public required Node[] _rectTransforms;
    public required Animator[] _animators;
    /// <summary>When a star lands, and when it is chosen.</summary>
    public required Particles[] _apearanceEffect, _rateEffect;
    public float _showTime = 1, _showDelay = 0.2f;
    public Vector2 _hidePosition = new(0, -210);

    Vector2[] _starPositions = [];
    Routine? answer;

    protected override void OnEnable()
    {
        _starPositions = [.. _rectTransforms.Select(s => s.NeedFrame().Position)];
        foreach (var star in _rectTransforms) star.NeedFrame().Position = _hidePosition;
        foreach (var look in _animators) Set(look, active: true, glare: false);
    }

    public IEnumerator Show()
    {
        for (int i = 0; i < _rectTransforms.Length; i++)
        {
            yield return _showDelay;
            Appear(i);
        }
        yield return _showTime;
        Run(ShowGlareInSequence());
    }

    void Appear(int i)
    {
        var star = _rectTransforms[i];
        star.AngleBy(360, _showTime).With(Eases.InOutQuint);
        star.FrameTo(_starPositions[i], _showTime).With(Eases.OutBackBy(2.5f)).OnDone(() =>
        {
            _apearanceEffect[i].Play();
            After(0.5f, () => { if (answer == null) _animators[i].Set(isActive, false); });
        });
    }

    public IEnumerator ShowGlareInSequence()
    {
        foreach (var look in _animators)
        {
            yield return _showDelay;
            look.Set(isGlare, true);
        }
    }

    /// <summary>The stars up to a place light at once, the others shine one after the other.</summary>
    public void ActivateGlare(float x)
    {
        answer?.Stop();
        foreach (var look in _animators) Set(look, active: false, glare: false);
        foreach (var effect in _rateEffect) effect.Stop();
        answer = Run(Answer(x));
    }

    IEnumerator Answer(float x)
    {
        yield return 0.1f;
        yield return Wait.EndOfFrame;
        for (int i = 0; i < _rectTransforms.Length; i++)
            if (StarScript.IsLit(_rectTransforms[i], x))
            {
                _rateEffect[i].Play();
                _animators[i].Set(isActive, true);
            }
            else
            {
                yield return _showDelay;
                _animators[i].Set(isGlare, true);
            }
    }

    static void Set(Animator look, bool active, bool glare)
    {
        look.Set(isActive, active);
        look.Set(isGlare, glare);
    }
}

/// <summary>Three clouds slide in: from the left, from below, from the right.</summary>
public sealed class CloudsAnimator : Component
{
    static readonly IReadOnlyList<Vector2> hidden = [new(-350, 0), new(0, -350), new(350, 0)];

    public required Node[] _rectTransforms;
    public float _showTime = 1, _showDelay = 0.2f;
    Vector2[] _positions = [];

    protected override void OnEnable()
    {
        _positions = [.. _rectTransforms.Select(c => c.NeedFrame().Position)];
        for (int i = 0; i < _rectTransforms.Length; i++) _rectTransforms[i].NeedFrame().Position = hidden[i];
    }

    public IEnumerator Show()
    {
        for (int i = 0; i < _rectTransforms.Length; i++)
        {
            yield return _showDelay;
            _rectTransforms[i].FrameTo(_positions[i], _showTime);
        }
    }
}
