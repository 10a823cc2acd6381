using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework.Saves;
using R3;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class InAppItemInfoSave : IInAppItemInfoSave, ISavesPart
{
    private ReactiveProperty<bool>? _isActiveItem;

    public ReactiveProperty<bool> IsActiveItem
    {
        get
        {
            if (_isActiveItem is null)
            {
                _isActiveItem = new ReactiveProperty<bool>(IsActive);
                _isActiveItem.Subscribe(value => IsActive = value);
            }
            return _isActiveItem;
        }
    }

    /// <summary>When the timer was last started, in local time.</summary>
    public DateTime ActivationDate
    {
        get => new(ActivationDateTime);
        set => ActivationDateTime = value.Ticks;
    }

    /// <summary>Starts the item's timer: it can be bought again.</summary>
    public void Activate()
    {
        WasItemPurchased = false;
        ActivationDate = Device.Now.DateTime;
        IsActiveItem.Value = true;
    }
}
