/*
 * Answers questions about a stream group by asking its container; nothing is stored here.
 */
namespace ZUB.Audio;

/// <summary>What scenes ask about a group.</summary>
public static class Common
{
    public static bool IsMusicLikeGroup(StreamGroup group) => group.Container().IsMusicLike();
    /// <summary>
    /// Reads the mute of MUSIC or FX, whichever the group falls under, not that of the group's own
    /// container.
    /// </summary>
    public static bool IsGroupSettingsMuted(StreamGroup group) => (IsMusicLikeGroup(group) ? StreamGroup.MUSIC : StreamGroup.FX).Container().IsMuted();
    public static float GetGroupVolume(StreamGroup group) => group.Container().Volume;
    public static bool IsSoloGroup(StreamGroup group) => group.Container().Solo;
}
