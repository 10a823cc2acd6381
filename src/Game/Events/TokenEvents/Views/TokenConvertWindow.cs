/*
 * Runs the conversion display inside a window and hides the window once the player has closed that
 * display. SetData must come before OnStart, because Show reads the conversion stored there.
 */
using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.LiveOps;

/// <summary>Shows what became of tokens that nobody needs any more.</summary>
public sealed class TokenConvertWindow : Component, IDataConsumer
{
    [Inject] private ITokens _tokens = null!;
    [Authored] private TokensConvert _convert = null!;
    [Authored] private Image _token = null!;

    private TokenConversion _conversion = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        _conversion = dataProvider!.GetData<TokenConversion>()!;
        _token.Sprite = _tokens.GetTokenById(_conversion.TokenId)?.Icon;
    }

    protected override void OnStart() => Show().Forget();

    private async Task Show()
    {
        // Returns only after the close button was pressed. Destroying the window cancels the wait,
        // and then Hide isn't reached.
        await _convert.ShowAsync(_conversion.Amount, _conversion.Reward, DestroyToken);
        SceneObject.RequireComponent<IView>().Hide();
    }
}

/// <summary>So many tokens have become a reward.</summary>
public sealed record TokenConversion(int TokenId, int Amount, ITokensShopItemData Reward);
