/*
 * Turns two pupils towards a target and shows lid sprites for a blink. OnWake notes where the
 * pupils rest; LookAtStart then runs Follow and Blink as endless routines until LookAtStop ends
 * them and puts the pupils back. The target may change at any time, because Follow reads it anew
 * on each pass.
 */
namespace ProjectScripts.Utils;

/// <summary>Eyes that follow a thing, and blink.</summary>
public sealed class EyesAdjustedExtended : Component
{
    const float LidTime = 0.04f;

    public List<Node> TargetList = [];
    public Node? target;
    public required Node rightEye, rightPupil, leftEye, leftPupil;
    /// <summary>The point between the eyes.</summary>
    public required Node adjustmentPoint;
    /// <summary>How far a pupil goes from the middle of its eye.</summary>
    public float rightBorderRadius = 0.08f, leftBorderRadius = 0.08f;
    /// <summary>
    /// Read only in LookAtStart, so a change takes effect at the next start.
    /// </summary>
    public bool canToBlink = true;
    public float blinkingInterval = 5;
    public required Sprite eyesHalfClosed, eyesClosed;

    // seen from the face, which may have moved meanwhile
    Vector3 startRightPupilPosition, startLeftPupilPosition;

    protected override void OnWake()
    {
        startRightPupilPosition = rightPupil.LocalPosition;
        startLeftPupilPosition = leftPupil.LocalPosition;
        OpenEyes();
    }

    protected override void OnDisable() => OpenEyes();

    public void LookAtStart()
    {
        // Ends an earlier run first, or a second call would leave two sets of loops running. That
        // may cut a blink in half, which is why the eyes are opened next.
        StopRoutines();
        OpenEyes();
        Run(Follow());
        if (canToBlink) Run(Blink());
    }

    public void LookAtStop()
    {
        StopRoutines();
        rightPupil.LocalPosition = startRightPupilPosition;
        leftPupil.LocalPosition = startLeftPupilPosition;
        OpenEyes();
    }

    void OpenEyes() => eyesHalfClosed.Enabled = eyesClosed.Enabled = false;

    public void SetTarget(Node target) => this.target = target;
    /// <summary>
    /// The index must lie within TargetList, otherwise this throws.
    /// </summary>
    public void SetTarget(int index) => target = TargetList[index];

    IEnumerator Follow()
    {
        while (true)
        {
            // Without a living target the pupils stay where they last were; only LookAtStop
            // returns them to rest.
            if (target.Alive())
            {
                var direction = target.Place - adjustmentPoint.Place;
                rightPupil.Place = rightEye.Place + Within(direction, rightBorderRadius);
                leftPupil.Place = leftEye.Place + Within(direction, leftBorderRadius);
            }
            yield return 0.02f;
        }
    }

    /// <summary>
    /// Shortens a way to the radius but keeps its direction: (3, 4) with radius 0.08 has length 5
    /// and becomes (0.048, 0.064). A shorter way stays as it is, so a near target moves the pupil
    /// less, and a zero way is not normalised.
    /// </summary>
    static Vector2 Within(Vector2 way, float radius) => way.Length() <= radius ? way : Vector2.Normalize(way) * radius;

    IEnumerator Blink()
    {
        while (true)
        {
            yield return blinkingInterval;
            // Shows half closed, then closed, for 0.04 seconds each; the eyes then open at once,
            // without passing through half closed again.
            foreach (var lid in (Sprite[])[eyesHalfClosed, eyesClosed])
            {
                lid.Enabled = true;
                yield return LidTime;
                lid.Enabled = false;
            }
        }
    }
}
