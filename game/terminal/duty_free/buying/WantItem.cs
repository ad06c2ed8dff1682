namespace Korvo.DutyFree.Buying;

/// <summary>The cloud over somebody's head with what is wished for.</summary>
public sealed class WantItem
{
    public required Node Cloud;
    public required Sprite SpriteItem;

    public void TurnOnHelpCloud(Picture sprite)
    {
        SpriteItem.Picture = sprite;
        Cloud.On = true;
    }

    public void TurnOffHelpCloud() => Cloud.On = false;
}
