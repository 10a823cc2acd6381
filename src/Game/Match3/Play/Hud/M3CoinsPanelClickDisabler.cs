using Orvat.DeveVudodad.Match3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Leaves the coins alone in levels that earn none.</summary>
public sealed class M3CoinsPanelClickDisabler : UiClickDisabler
{
    [Inject] private IMatch3Module _match3Module = null!;

    public override void SetActive(bool isActive)
    {
        if (_match3Module.CanCollectCoins)
            base.SetActive(isActive);
    }
}
