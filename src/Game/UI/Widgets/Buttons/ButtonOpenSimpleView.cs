using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Lets a button open a window.</summary>
public class ButtonOpenSimpleView : Component
{
    [Inject] private IViewStack _viewStack = null!;

    [Authored] private Button? _button = null;
    [Authored] private SceneObject _window = null!;

    /// <summary>Whether the window opens over the others and hides them, rather than belonging to the one on top.</summary>
    [Authored] private bool _isModalView = true;
    [Authored] private LayersId _layerId = LayersId.Main;

    protected virtual IDataProvider? Data => null;

    protected override void OnEnable()
    {
        _button ??= SceneObject.RequireComponent<Button>();
        _button.Clicked += Open;
    }

    protected override void OnDisable() => _button!.Clicked -= Open;

    private void Open()
    {
        var window = new ViewData(_window, _layerId, Data);
        (_isModalView ? _viewStack.ShowModalView(window) : _viewStack.ShowView(window)).Forget();
    }
}
