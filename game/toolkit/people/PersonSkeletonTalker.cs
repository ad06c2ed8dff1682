using System.Collections;
using Engine;

namespace Airport;

/// <summary>Lets a person speak: it talks while a line plays and stands still in between.</summary>
public class PersonSkeletonTalker : Component
{
    PersonSkeletonAnimator? _animator;

    protected override void OnWake() => _animator = Get<PersonSkeletonAnimator>();

    public void TalkPhrases(PhraseSetController setController, Action? OnPhrasesEnd = null, bool animation = true)
    {
        if (animation && _animator != null)
        {
            setController.OnStartPhrase += _animator.SwitchAnimation;
            setController.OnEndPhrase += _animator.SwitchAnimation;
        }
        Run(_PlayPhrases(setController, OnPhrasesEnd));
    }

    IEnumerator _PlayPhrases(PhraseSetController setController, Action? OnPhrasesEnd)
    {
        Run(setController._PlayPhrases());
        while (!setController.IsAllPhrasesPlayed()) yield return null;
        OnPhrasesEnd?.Invoke();
    }
}
