/*
 * Ties the shared switch logic to the sound module's sound state.
 */
namespace Orvat.HollinOfUsko.Settings;

public sealed class SettingsSoundButton : SettingsSwitchButton
{
    protected override bool IsHeard => SoundModule.IsSoundEnabled.CurrentValue;

    protected override void Flip() => SoundModule.ToggleSound();
}
