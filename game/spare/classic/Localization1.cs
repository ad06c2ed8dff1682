/*
 * Holds the language of the older screens for one run and tells listeners when it changes. The
 * first read tries the saved name, then the machine's language.
 */
namespace Assets._Scripts.All;

public enum Local { ENG, ISP, ITAL, GER, POL, PORT, RUS, FRA, GRES, CHI, CHE, DAU, none }

public delegate void Message(Local language);

/// <summary>The language that the older screens remember for themselves; everybody else asks <see cref="Languages"/>.</summary>
public static class Localization1
{
    public const string Path = "PlayerLocalization";

    /// <summary>
    /// Here none means not settled yet; the setter refuses it.
    /// </summary>
    static readonly PerRun<Local> _local = new(() => Local.none);
    static readonly PerRun<Message?> changed = new();

    public static event Message OnLocalizationChange { add => changed.Value += value; remove => changed.Value -= value; }

    public static Local Local
    {
        get
        {
            if (_local.Value != Local.none) return _local.Value;
            // TryParse also accepts numbers, such as "99", so IsDefined has to reject unknown
            // ones. A saved value goes straight into the field: no second save, no event.
            if (Enum.TryParse(World.Current.Saved.GetString(Path), out Local saved) && Enum.IsDefined(saved) && saved != Local.none) return _local.Value = saved;
            // Goes through the setter, so the very first read also saves and raises the event.
            return Local = GetLanguage();
        }
        set
        {
            if (value == Local.none || value == _local.Value) return;
            // Set before the event, so a listener that reads Local gets the new language.
            _local.Value = value;
            World.Current.Saved.Set(Path, value.ToString());
            changed.Value?.Invoke(value);
        }
    }

    /// <summary>The machine's.</summary>
    public static Local GetLanguage() => Languages.GetOSLanguage() switch
    {
        Languages.Language.Belarusian or Languages.Language.Russian or Languages.Language.Ukrainian => Local.RUS,
        Languages.Language.French => Local.FRA,
        Languages.Language.Portuguese => Local.PORT,
        Languages.Language.Spanish => Local.ISP,
        _ => Local.ENG,
    };
}
