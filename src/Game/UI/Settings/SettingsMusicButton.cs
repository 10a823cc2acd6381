/*
 * Ties the shared switch logic to the sound module's music state.
 */
namespace Orvat.HollinOfUsko.Settings;

public sealed class SettingsMusicButton : SettingsSwitchButton
{
    protected override bool IsHeard => SoundModule.IsMusicEnabled.CurrentValue;

    protected override void Flip() => SoundModule.ToggleMusic();
}
