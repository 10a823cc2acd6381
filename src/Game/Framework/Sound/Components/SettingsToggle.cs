using Engine.UI;

namespace Orvat.Framework.Sound.Impl;

/// <summary>Lets the toggle beside it show one of the player's switches and flip it.</summary>
public abstract class SettingsToggle : FrameworkBehaviour<SoundModule>
{
    [Authored] private Image? _icon = null;
    [Authored] private Sprite? _enableSprite = null;
    [Authored] private Sprite? _disableSprite = null;

    [Inject] protected SoundModule soundModule = null!;

    private Toggle _toggle = null!;

    protected abstract bool IsOn { get; }

    protected abstract void Flip();

    protected override void OnWake()
    {
        _toggle = SceneObject.RequireComponent<Toggle>();
        base.OnWake();
        if (soundModule is null)
            return;
        _toggle.IsOn = IsOn;
        ShowIcon(IsOn);
        _toggle.Changed += Change;
    }

    protected override void OnDestroy() => _toggle.Changed -= Change;

    private void Change(bool isOn)
    {
        ShowIcon(isOn);
        Flip();
    }

    private void ShowIcon(bool isOn)
    {
        if (_icon is not null)
            _icon.Sprite = isOn ? _enableSprite : _disableSprite;
    }
}

public sealed class SettingsMusicToggle : SettingsToggle
{
    protected override bool IsOn => soundModule.IsMusicEnabled.CurrentValue;

    protected override void Flip() => soundModule.ToggleMusic();
}

public sealed class SettingsSoundToggle : SettingsToggle
{
    protected override bool IsOn => soundModule.IsSoundEnabled.CurrentValue;

    protected override void Flip() => soundModule.ToggleSound();
}
