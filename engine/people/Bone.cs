namespace Engine;

/// <summary>Everything of a person that turns, parents before children, spelled as in movements.json.</summary>
enum Bone
{
    hips, torso, chest, neck, head, ear_l, ear_l_tip, ear_r, ear_r_tip, jaw, eyes, above_head,
    arm_near, forearm_near, hand_near, arm_far, forearm_far, hand_far,
    toy, lap, tail, tail_tip,
    leg_near, shin_near, foot_near, leg_far, shin_far, foot_far,
    /// <summary>The whole figure: jumps.</summary>
    root,
    /// <summary>Where the shadow lies. No movement turns it.</summary>
    floor,
    /// <summary>A stick or a briefcase: it hangs down from the near hand, whatever the hand does.</summary>
    hanging,
}
