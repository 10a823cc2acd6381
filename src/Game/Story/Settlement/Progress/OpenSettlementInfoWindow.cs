using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>Opens the window that explains the settlement.</summary>
public sealed class OpenSettlementInfoWindow : FrameworkBehaviour<IGui>
{
    [Inject] private IViewStack _viewStack = null!;

    /// <summary>The one beside it if there is none.</summary>
    [Authored] private Button? _button = null;
    [Authored] private AssetReference<SceneObject> _infoWindow = new();

    public event Action? OnSettlementInfoWindowShow;

    protected override void OnWake()
    {
        base.OnWake();
        (_button ??= SceneObject.RequireComponent<Button>()).Clicked += Open;
    }

    private void Open()
    {
        OnSettlementInfoWindowShow?.Invoke();
        _viewStack.ShowModalView(new ViewData(_infoWindow, LayersId.Main)).Forget();
    }
}
