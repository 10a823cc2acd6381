using System.Globalization;
using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>The picture and the amount of one token.</summary>
public sealed class BubbleHintTokenItem : FrameworkBehaviour<ITokens>, IDataConsumer
{
    [Inject] private ITokens _tokensModule = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Image _image = null!;
    [Authored] private Text? _text = null;

    /// <summary>The token whose amount is written as a mere number.</summary>
    [Authored, TokenId] private TokenId _tokenIdSimpleFormat = default;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<TokenAmountById>() is not { } item)
            return;
        // An offer of a newer version may have more in it than this one knows.
        if (_tokensModule.GetTokenById(item.TokenId) is not { } token)
        {
            SceneObject.SetActive(false);
            return;
        }
        _image.Sprite = dataProvider.GetData<Sprite>() ?? token.Icon;
        if (_text is not null)
            _text.Value = item.TokenId == (int)_tokenIdSimpleFormat ? item.Amount.ToString(CultureInfo.InvariantCulture) : _localization.FormatAmount(token, item.Amount);
    }
}
