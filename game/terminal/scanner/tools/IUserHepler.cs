public enum PopUpStatus { Opened, Hiding, Hiden, Opening }

/// <summary>Shows and hides one kind of help.</summary>
public interface IUserHepler
{
    PopUpStatus HelpStatus { get; }
    void GiveHelpToUser();
    void TakeAwayHelpFromUser();
}
