using Engine.UI;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Gives the endless chain another look every other week. A chain that has begun keeps its own.</summary>
public sealed class LimitlessChainSkin : Component, IDataConsumer
{
    [Authored] private ThemedWindow? _window = null;
    [Authored] private List<AssetReference<WindowTheme>> _themes = [];
    [Authored] private Image _picture = null!;
    [Authored] private List<Sprite> _pictures = [];

    private LimitlessChainOfferAction? _action;

    public void SetData(IDataProvider? dataProvider) => _action = dataProvider?.GetData<LimitlessChainOfferAction>();

    protected override void OnStart()
    {
        var skin = (_action ?? GetComponent<LiveOpsActionView>()?.Action as LimitlessChainOfferAction)?.SkinIndex ?? 0;
        _picture.Sprite = _pictures[skin];
        _window?.Dress(_themes[skin]);
    }
}
