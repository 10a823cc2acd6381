using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>One picture for all amulets that something on sale makes endless for a while.</summary>
public sealed class AllUnlimitedAmuletsItem : FrameworkBehaviour<ITokens>, IDataConsumer
{
    [Inject] private ITokens _tokens = null!;
    [Inject] private ILocalization _localization = null!;
    [Authored] private Text _amountText = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<IReadOnlyList<ITokensShopItemData>>() is not [var first, ..] amulets)
            return;
        if (amulets.Any(amulet => amulet.Amount != first.Amount))
            Log.Error(
                $"#AllUnlimitedAmuletsItem# InApp {dataProvider.GetData<PurchaseItemRuntimeData>()?.OrvatItemId} has amulets with different amount, "
                + "and you try set them in one container!");
        _amountText.Value = _localization.FormatAmount(_tokens.GetTokenById(first.TokenId)!, first.Amount);
    }
}
