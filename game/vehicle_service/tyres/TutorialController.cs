/*
 * Chooses the hand that belongs to a tool or to the bolt being hinted at, and shows, hides or aims
 * it. Showing and aiming go through FindTutorial, which falls back to the first bolt when the
 * index is negative.
 */
using Game.Scripts;

namespace Game.TireService;

/// <summary>Lets the hand show how a thing is used.</summary>
public sealed class TutorialController : Component
{
    /// <summary>Jack, wrench, compressor.</summary>
    public required IReadOnlyList<FingerTutorial> _tutorials;
    /// <summary>
    /// Same order as the bolt hints, since the hint controller's index is used here.
    /// </summary>
    public required IReadOnlyList<FingerTutorial> _boltTutorials;
    public required HintController _hintController;
    public float _showDelay = 5;

    /// <summary>Of the bolts the one that swells.</summary>
    public FingerTutorial FindTutorial(TargetObject type) =>
        type == TargetObject.Bolt ? _boltTutorials[Math.Max(0, _hintController.CurrentBoltIndex)] : _tutorials[(int)type];

    /// <summary>
    /// A negative delay stands for the usual 5 seconds, while 0 is passed on as it is.
    /// </summary>
    public void DelayedShow(TargetObject type, float delay = -1) => FindTutorial(type).DelayedShow(delay < 0 ? _showDelay : delay);

    public void Hide(TargetObject type)
    {
        // Bolts are hidden all together, because the hinted one may have changed since its hand
        // was shown.
        if (type != TargetObject.Bolt) _tutorials[(int)type].Hide();
        else
            foreach (var tutorial in _boltTutorials) tutorial.Hide();
    }

    public void SetPosition(TargetObject type, Node position) => FindTutorial(type).SetTarget(position);
}
