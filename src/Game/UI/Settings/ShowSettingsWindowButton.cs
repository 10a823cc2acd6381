using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Settings;

/// <summary>Lets the button beside it open the settings, or a window that belongs to them.</summary>
public sealed class ShowSettingsWindowButton : FrameworkBehaviour<IGui>
{
    [Inject] private IViewStack _viewStack = null!;

    [Authored] private SceneObject _settingsWindow = null!;

    private Button _button = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _button = SceneObject.RequireComponent<Button>();
        _button.Clicked += ShowWindow;
    }

    protected override void OnDestroy() => _button.Clicked -= ShowWindow;

    private void ShowWindow() => _viewStack.ShowModalView(new ViewData(_settingsWindow)).Forget();
}
