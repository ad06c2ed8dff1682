namespace Airport.PassportControl;

public enum PassportStampType { Pentagon, Circle, Square, Triangle }

/// <summary>Tells which stamp was tapped.</summary>
public sealed class PassportStampEvent : Signal<PassportStamp>;

/// <summary>One of the four stamps to choose from.</summary>
public sealed class PassportStamp : Component, IClick
{
    public PassportStampType PassportStampType;
    /// <summary>The dotted outline in the passport, and what the stamp prints there.</summary>
    public required Picture TransparentStampSprite, StampSprite;
    public readonly PassportStampEvent onPassportStampDrop = new();

    public void OnClick(Touch touch)
    {
        Node.PunchSize(-0.12f, 0.25f, 2);
        AudioController.PlaySound("Pasport");
        onPassportStampDrop.Raise(this);
    }
}

/// <summary>The open passport: only the stamp of the same shape fits.</summary>
public sealed class PassportTableController : Component
{
    public required PassportStamp[] passportStamps;
    public required Sprite passportImage, passportStampImage;
    public readonly Signal onSuccessStampChoice = new(), onWrongStampChoice = new();

    readonly List<PassportStampType> availablePassportStampTypes = [];
    PassportStamp? currentPassportStamp;

    public void Init()
    {
        foreach (var stamp in passportStamps) stamp.onPassportStampDrop.Add(this, CheckStamp);
        Node.Add(new ShowsNextStep { next = hand => hand.Tap(currentPassportStamp?.Node) });
    }

    /// <summary>Opens somebody's passport with a shape that was not there before in this visit.</summary>
    public void SetTablePassportControl(Picture passportSprite)
    {
        foreach (var stamp in passportStamps) stamp.Node.On = true;
        passportImage.Picture = passportSprite;
        if (availablePassportStampTypes.Count == 0) availablePassportStampTypes.AddRange(Enum.GetValues<PassportStampType>());
        var type = Chance.Of(availablePassportStampTypes);
        availablePassportStampTypes.Remove(type);
        currentPassportStamp = Array.Find(passportStamps, s => s.PassportStampType == type)!;
        passportStampImage.Picture = currentPassportStamp.TransparentStampSprite;
    }

    void CheckStamp(PassportStamp stamp)
    {
        if (currentPassportStamp == null) return;       // it is stamped already
        if (stamp.PassportStampType != currentPassportStamp.PassportStampType)
        {
            onWrongStampChoice.Raise();
            return;
        }
        currentPassportStamp = null;
        passportStampImage.Picture = stamp.StampSprite;
        passportStampImage.Node.PunchSize(0.3f, 0.2f, 1);
        onSuccessStampChoice.Raise();
    }
}
