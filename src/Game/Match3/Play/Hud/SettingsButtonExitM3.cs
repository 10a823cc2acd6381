using Engine.UI;
using Orvat.DeveVudodad.LevelSelectors.Impl;

namespace Orvat.HollinOfUsko.Settings;

/// <summary>Lets the button beside it ask whether to leave the level. A level that is played by itself can't be left.</summary>
public sealed class SettingsButtonExitM3 : Component
{
    [Inject(Optional = true)] private LevelSelectorsModule? _levelSelectorsModule = null;

    private Button _buttonExit = null!;

    protected override void OnWake() => _buttonExit = SceneObject.RequireComponent<Button>();

    protected override void OnEnable() => _buttonExit.Clicked += OnClick;

    protected override void OnDisable() => _buttonExit.Clicked -= OnClick;

    private void OnClick() => _levelSelectorsModule?.ShowLevelExitConfirmWindow();
}
