using AirportNew.ContainersOfSendParametersBetweenScenes;

namespace AirportNew.ContainersOfSendParametersBetweenScenes
{
    /// <summary>What a scene tells the one after it.</summary>
    public abstract class AContainerOfParams
    {
        protected bool _isTwoPlusChosen;

        public void SetIsTwoPlusChosen(bool detector) => _isTwoPlusChosen = detector;
        public bool IsTwoPlusChosen() => _isTwoPlusChosen;

        /// <summary>Records with lists copy them, too.</summary>
        internal virtual AContainerOfParams Copy() => (AContainerOfParams)MemberwiseClone();
    }
}

namespace AirportNew.ParametersBetweenScenesManager
{
    public interface IParametersBetweenScenesManager
    {
        void SerializeInMemory(AContainerOfParams paramsBetweenScenes);
        AContainerOfParams? DeSerializeFromMemory();
        void ClearMemory();
    }

    /// <summary>
    /// Carries one record from a scene to the next. It keeps a copy and gives copies, so nobody sees what the other
    /// changes later. Nothing of it is saved.
    /// </summary>
    public sealed class ParametersBetweenScenesManager : IParametersBetweenScenesManager
    {
        static readonly PerRun<ParametersBetweenScenesManager> instance = new(() => new());
        public static ParametersBetweenScenesManager Instance => instance.Value;

        AContainerOfParams? _memory;

        public void SerializeInMemory(AContainerOfParams paramsBetweenScenes) => _memory = paramsBetweenScenes.Copy();
        public AContainerOfParams? DeSerializeFromMemory() => _memory?.Copy();
        public void ClearMemory() => _memory = null;
    }
}
