using ZUB.Audio;

namespace ZUB.Utility;

public static class AudioCoreBridge
{
    /// <summary>Whether sounds get slower and deeper with the game's time.</summary>
    public static void ChangeHandleTimeScaleForAudio(bool handle)
    {
        foreach (var group in AudioControllerBase.GetGroups()) group.HandleTimeScale = handle;
    }
}
