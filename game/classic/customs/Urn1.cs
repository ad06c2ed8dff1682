using static Airport.Classic.Cues;

namespace Airport.Classic.Customs;

/// <summary>The bin rattles when Loffa's bottle has landed in it, and she giggles. Under a finger it only rattles.</summary>
public sealed class Urn1 : Component, IPress
{
    public required Node lid;

    protected override void OnWake()
    {
        void Swing(float t)
        {
            Node.LocalAngle = 5 * MathF.Sin(t * 8 * MathF.PI) * (1 - t);
            lid.LocalAngle = 80 * MathF.Abs(MathF.Cos(t * 3 * MathF.PI)) * (1 - t);
        }
        Node.Add(new Animator { States = new() { ["rattles"] = new() { Seconds = 0.8f, Show = Swing } } }.On("Trill", "rattles"));
        Listen("Urn->StartAnimationOfTrill", StartAnimationOfTrill, this);
    }

    void IPress.OnPress(Touch touch) => Rattle();

    void Rattle()
    {
        Node.Need<Animator>().Trigger("Trill");
        AudioController.PlaySound("Bytulka v mesornik");
    }

    public void StartAnimationOfTrill()
    {
        Rattle();
        After(1, () => AudioController.PlaySound("Emocii Vumpo2"));
    }
}
