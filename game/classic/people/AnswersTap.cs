using Engine;

namespace Airport.Classic;

/// <summary>Hops a little under a finger: while others talk a child finds out who notices it.</summary>
public sealed class AnswersTap : Component, IPress
{
    protected override void OnWake() { if (Get<Collider>() == null) Node.Add(new Collider()); }

    public void OnPress(Touch touch)
    {
        if (Time.Scale == 0) return;
        SoundManager1.Instanse?.SoundPlay("TapBag");
        Node.PunchSize(0.08f, 0.6f, swings: 3);
    }
}
