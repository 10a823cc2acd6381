using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Analytics;

namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>The button beside it opens the lives' shop, once at a time.</summary>
public sealed class OpenShopLifeButton : FrameworkBehaviour<ITokens>
{
    [Inject] private ITokens _tokens = null!;

    private Button _button = null!;
    private bool _isShowingInProgress;

    protected override void OnWake()
    {
        base.OnWake();
        _button = SceneObject.RequireComponent<Button>();
        _button.Clicked += OpenShop;
    }

    protected override void OnDestroy() => _button.Clicked -= OpenShop;

    private void OpenShop()
    {
        if (!_isShowingInProgress)
            ShowShop().Forget();
    }

    private async ValueTask ShowShop()
    {
        _isShowingInProgress = true;
        try
        {
            await _tokens.ShowShopWindowByTokenId((int)TokenId.Life, new DataProvider(new WindowMetaData("map")), "");
        }
        finally
        {
            _isShowingInProgress = false;
        }
    }
}
