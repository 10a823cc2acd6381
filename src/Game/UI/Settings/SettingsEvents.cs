/*
 * Translates the signals about leaving settings windows into analytics event records.
 * BindSettingsEvents registers one mapping for each signal on the container. The signals carry
 * what the window components counted, and the mappings take step time and taps from the signal's
 * WindowVisit. The level settings signal has no visit, so its event has neither.
 */
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Settings;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <inheritdoc cref="OnCitySettingsExit"/>
[Event("dlg_options", Firebase = "exit settings_sound btn_about step_time language! help btn_notifications!")]
public sealed record DlgOptions(
    int StepTime, string TapInfo, [OneOf("close", "outside", "profile", "unknown", "dlg_save_progress", "dlg_terms_privacy")] string Exit, string SettingsSound,
    [OneOf("0", "100", "110", "101", "111")] string BtnAbout, string Language, bool Help, int SoundPress, int MusicPress, int BtnPressed, string BtnNotifications)
    : EventData;

/// <inheritdoc cref="OnPrivacyPolicyExit"/>
[Event("dlg_terms_privacy", Firebase = "exit step_time terms_of_service privacy_policy")]
public sealed record DlgTermsPrivacy(
    int StepTime, string TapInfo, [OneOf("close", "outside", "unknown", "terms_of_service", "privacy_policy", "delete_account")] string Exit, bool PrivacyPolicy,
    bool TermsOfService) : EventData;

/// <inheritdoc cref="OnLevelSettingsClose"/>
/// <param name="Exit">Whether the player wanted to leave the level.</param>
[Event("dlg_level_options", Firebase = "exit sound_press sound_stat music_press music_stat info")]
public sealed record DlgLevelOptions(bool Exit, int SoundPress, bool SoundStat, int MusicPress, bool MusicStat, [KindOfPlay] string Info) : EventData;

public static class SettingsEvents
{
    public static void BindSettingsEvents(this Container container)
    {
        // Arguments are positional, and the sound, music and notification counts are all int, so
        // the compiler won't notice a swap. Keep them in the record's order: SoundPress,
        // MusicPress, BtnPressed. The same goes for the strings.
        container.BindEvent<OnCitySettingsExit>(signal => new DlgOptions(
            signal.Visit.StepTime, signal.Visit.GetTaps(), signal.Exit, signal.SettingsSound, signal.BtnAbout, signal.LanguageInfo, signal.Help, signal.SoundPress,
            signal.MusicPress, signal.BtnPressed, signal.BtnNotifications));
        container.BindEvent<OnPrivacyPolicyExit>(signal => new DlgTermsPrivacy(
            signal.Visit.StepTime, signal.Visit.GetTaps(), signal.Exit, signal.PrivacyPolicy, signal.TermsOfService));
        // The event takes each press count before its on/off state, the reverse of the signal's
        // order.
        container.BindEvent<OnLevelSettingsClose>(signal => new DlgLevelOptions(
            signal.WasClickedOnExitButton, signal.OnSoundTogglePressCount, signal.IsSoundEnabled, signal.OnMusicTogglePressCount, signal.IsMusicEnabled, signal.Info));
    }
}
