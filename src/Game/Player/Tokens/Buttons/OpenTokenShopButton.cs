using Engine.UI;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>The button beside it opens the shop that sells a token.</summary>
public sealed class OpenTokenShopButton : FrameworkBehaviour<ITokens>
{
    [Inject] private ITokens _tokens = null!;
    [Authored] private TokenId _tokenId = TokenId.Coin;
    [Authored] private string _shopWindowAnalyticsName = "";

    private Button _button = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _button = SceneObject.RequireComponent<Button>();
        _button.Clicked += OpenShop;
    }

    protected override void OnDestroy() => _button.Clicked -= OpenShop;

    private void OpenShop() => _tokens.ShowShopWindowByTokenId((int)_tokenId, null, _shopWindowAnalyticsName).Forget();
}
