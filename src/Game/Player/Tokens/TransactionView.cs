using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>Shows what somebody is given, in a list of rewards.</summary>
public sealed class TransactionView : FrameworkBehaviour<ITokens>, IDataConsumer<ITransaction>, IDataConsumer<TokenAmountById>
{
    [Inject] private ITokens _tokens = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Image _icon = null!;
    [Authored] private Text _amount = null!;

    public void SetData(ITransaction data) => Show(data.TokenId, data.Value);

    public void SetData(TokenAmountById data) => Show(data.TokenId, data.Amount);

    private void Show(int tokenId, int amount)
    {
        if (_tokens.GetTokenById(tokenId) is not { } token)
            return;
        _icon.Sprite = token.Icon ?? _icon.Sprite;
        _amount.Value = _localization.FormatAmount(token, amount);
    }
}
