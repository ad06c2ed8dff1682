using ZUB.Audio;

namespace ZUB;

public static class AudioHandlerExtensions
{
    public static AudioHandler SetGroup(this AudioHandler request, StreamGroup group) => request.Group(group);
    public static AudioStreamContainer Container(this StreamGroup group) => AudioController.GetGroup(group);
}
