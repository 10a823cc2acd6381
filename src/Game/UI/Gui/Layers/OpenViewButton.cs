using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Opens a window when the button beside it is tapped.</summary>
public sealed class OpenViewButton : FrameworkBehaviour<IGui>
{
    [Inject] private IGui _gui = null!;

    [Authored] private SceneObject _window = null!;
    [Authored] private LayersId _layersId = LayersId.Main;

    private Button _button = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _button = SceneObject.RequireComponent<Button>();
    }

    protected override void OnEnable() => _button.Clicked += Open;

    protected override void OnDisable() => _button.Clicked -= Open;

    private void Open() => _gui.ShowView(_window, (int)_layersId, addToStack: true);
}
