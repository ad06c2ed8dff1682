using Engine;
using ZUB;
using static Airport.Classic.Cues;

namespace Airport.Classic.Customs;

/// <summary>The bin rattles when Loffa's bottle has landed in it, and she giggles.</summary>
public sealed class Urn1 : Component
{
    public required Node lid;

    protected override void OnWake()
    {
        void Rattle(float t)
        {
            Node.LocalAngle = 5 * MathF.Sin(t * 8 * MathF.PI) * (1 - t);
            lid.LocalAngle = 80 * MathF.Abs(MathF.Cos(t * 3 * MathF.PI)) * (1 - t);
        }
        Node.Add(new Animator { States = new() { ["rattles"] = new() { Seconds = 0.8f, Show = Rattle } } }.On("Trill", "rattles"));
        Listen("Urn->StartAnimationOfTrill", StartAnimationOfTrill, this);
    }

    public void StartAnimationOfTrill()
    {
        Node.Need<Animator>().Trigger("Trill");
        AudioController.PlaySound("Bytulka v mesornik");
        After(1, () => AudioController.PlaySound("Emocii Vumpo2"));
    }
}
