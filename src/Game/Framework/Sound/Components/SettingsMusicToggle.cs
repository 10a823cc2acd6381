namespace Orvat.Framework.Sound.Impl;

public sealed class SettingsMusicToggle : SettingsToggle
{
    protected override bool IsOn => soundModule.IsMusicEnabled.CurrentValue;

    protected override void Flip() => soundModule.ToggleMusic();
}
