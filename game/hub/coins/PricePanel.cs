/*
 * Shows a price and passes clicks of its button on to listeners; without a button, adding or
 * removing one does nothing.
 */
using System.Globalization;

namespace Game.Scripts.Money;

/// <summary>A price with a button to buy.</summary>
public sealed class PricePanel : Component
{
    public required Label _price;
    public Button? _buyButton;
    bool _init;

    protected override void OnWake() => Init();

    public void Init()
    {
        if (_init) return;
        _init = true;
        // A button set beforehand wins; otherwise the panel looks for one with Get.
        _buyButton ??= Get<Button>();
    }

    public void Show() => Node.On = true;
    public void Hide() => Node.On = false;
    public void SetPrice(float value) => _price.Text = value.ToString(CultureInfo.InvariantCulture);
    public void AddListenerToButton(Action action) => _buyButton?.Clicked.Add(this, action);
    public void RemoveListenerToButton(Action action) => _buyButton?.Clicked.Remove(action);
}
