using AirportNew.AirportEnums;
using AirportNew.ContainersOfSendParametersBetweenScenes;

namespace AirportNew.GamesInsidePlane.SecurityMeasures;

/// <summary>Who sits in the cabin, and on which colour.</summary>
public sealed class ParamsBetween_PassSeat_And_SecMeas : AContainerOfParams
{
    List<ColorsEnum> _colors;
    List<string> _names;
    bool _isSecondEnter;

    public ParamsBetween_PassSeat_And_SecMeas() : this([], []) { }
    public ParamsBetween_PassSeat_And_SecMeas(List<ColorsEnum> colors, List<string> names, bool isTwoPlusChosen = false) =>
        (_colors, _names, _isTwoPlusChosen) = (colors, names, isTwoPlusChosen);

    public void SetColors(List<ColorsEnum> colors) => _colors = colors;
    public List<ColorsEnum> GetColors() => _colors;
    public void SetNames(List<string> names) => _names = names;
    public List<string> GetNames() => _names;
    public void SetIsSecondEnter(bool detector) => _isSecondEnter = detector;
    public bool GetIsSecondEnter() => _isSecondEnter;

    internal override AContainerOfParams Copy()
    {
        var copy = (ParamsBetween_PassSeat_And_SecMeas)base.Copy();
        (copy._colors, copy._names) = ([.. _colors], [.. _names]);
        return copy;
    }
}
