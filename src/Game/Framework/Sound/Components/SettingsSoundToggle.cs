namespace Orvat.Framework.Sound.Impl;

public sealed class SettingsSoundToggle : SettingsToggle
{
    protected override bool IsOn => soundModule.IsSoundEnabled.CurrentValue;

    protected override void Flip() => soundModule.ToggleSound();
}
