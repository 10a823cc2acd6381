using R3;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>What is remembered of an item on sale.</summary>
public interface IInAppItemInfoSave
{
    /// <summary>Whether the item's timer runs. Setting it is remembered.</summary>
    ReactiveProperty<bool> IsActiveItem { get; }

    string LastLocalizedPrice { get; set; }

    float LastPrice { get; set; }

    /// <summary>Since the timer was last started.</summary>
    bool WasItemPurchased { get; set; }
}
