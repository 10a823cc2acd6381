using Engine.UI;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.Localization;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.Nakama;
using Orvat.HollinOfUsko.PushNotification.Impl;
using Orvat.HollinOfUsko.Welcome;

namespace Orvat.HollinOfUsko.Settings;

/// <summary>The settings were left.</summary>
/// <param name="SettingsSound">Whether music, sounds and notifications are on, a digit each.</param>
/// <param name="BtnPressed">How often notifications were changed.</param>
/// <param name="BtnAbout">"0", or "1" and a digit for each of the two documents that were opened.</param>
/// <param name="LanguageInfo">Whether the languages were opened, and the one in use.</param>
public sealed record OnCitySettingsExit(
    string Exit, string SettingsSound, int SoundPress, int MusicPress, int BtnPressed, string BtnAbout, string LanguageInfo, bool Help, string BtnNotifications,
    WindowVisit Visit);

/// <summary>The terms were left.</summary>
public sealed record OnPrivacyPolicyExit(string Exit, bool PrivacyPolicy, bool TermsOfService, WindowVisit Visit);

/// <summary>The settings of a running level were closed.</summary>
/// <param name="Info">The kind of play.</param>
public sealed record OnLevelSettingsClose(
    bool WasClickedOnExitButton, bool IsSoundEnabled, int OnSoundTogglePressCount, bool IsMusicEnabled, int OnMusicTogglePressCount, string Info);

/// <summary>Tells once how a window was left that belongs to the settings.</summary>
public abstract class SettingsWindowAnalyticsComponent : FrameworkBehaviour<SignalBus>
{
    [Inject] private SignalBus _signalBus = null!;

    [Authored] private Button _closeButton = null!;
    [Authored] private OuterTapFocus _outerTapFocus = null!;

    private bool _isExitRegisterOnce;

    /// <summary>A window that lies below the next one is left several times.</summary>
    protected virtual bool TellsEachPress => false;

    protected override void OnStart()
    {
        _closeButton.Clicked += () => RegisterExit("close");
        _outerTapFocus.OnOuterTapClosed += () => RegisterExit("outside");
    }

    protected override void OnDestroy()
    {
        if (!_isExitRegisterOnce)
            RegisterExit("unknown");
    }

    protected void RegisterExit(string exit)
    {
        if (_isExitRegisterOnce && !TellsEachPress)
            return;
        _isExitRegisterOnce = true;
        Fire(_signalBus, exit);
    }

    /// <summary>Features lay their own buttons there, which are known by their names.</summary>
    protected void Listen(string buttonName, Action onClick)
    {
        if (SceneObject.GetComponentsInChildren<Button>().Find(button => button.SceneObject.Name == buttonName) is { } button)
            button.Clicked += onClick;
    }

    protected abstract void Fire(SignalBus signalBus, string exit);
}

public sealed class DlgSettingsAnalyticsComponent : SettingsWindowAnalyticsComponent
{
    [Inject] private ILocalizationSettings _localizationSettings = null!;

    // A build may lack any of these rows.
    private SettingsMusicButton? _music;
    private SettingsSoundButton? _sound;
    private SettingsPushNotificationsButton? _reminders;
    private bool _wasLanguageButtonClicked;
    private bool _wasAboutButtonClicked;
    private bool _isSupportPressed;

    protected override void OnStart()
    {
        base.OnStart();
        _music = SceneObject.GetComponentInChildren<SettingsMusicButton>();
        _sound = SceneObject.GetComponentInChildren<SettingsSoundButton>();
        _reminders = SceneObject.GetComponentInChildren<SettingsPushNotificationsButton>();
        Listen("Language", () => _wasLanguageButtonClicked = true);
        Listen("Help", () => _isSupportPressed = true);
        Listen("TakeAlong", () => RegisterExit("dlg_save_progress"));
        Listen("About", OnAboutButtonClicked);
    }

    protected override void Fire(SignalBus signalBus, string exit) => signalBus.Fire(new OnCitySettingsExit(
        exit, $"{Digit(_music?.IsOn == true)}{Digit(_sound?.IsOn == true)}{Digit(_reminders?.IsOn == true)}", _sound?.PressCount ?? 0, _music?.PressCount ?? 0, _reminders?.PressCount ?? 0,
        _wasAboutButtonClicked ? "100" : "0", $"{Digit(_wasLanguageButtonClicked)}_{_localizationSettings.LanguageCode}", _isSupportPressed, $"{Digit(_reminders?.IsOn == true)}",
        WindowVisit.Take(SceneObject)));

    private static char Digit(bool isOn) => isOn ? '1' : '0';

    private void OnAboutButtonClicked()
    {
        _wasAboutButtonClicked = true;
        RegisterExit("dlg_terms_privacy");
    }
}

public sealed class DlgUsePrivacyPolicyAnalyticsComponent : SettingsWindowAnalyticsComponent
{
    protected override void OnStart()
    {
        base.OnStart();
        Listen("DeleteAccount", () => RegisterExit("delete_account"));
    }

    protected override void Fire(SignalBus signalBus, string exit) =>
        signalBus.Fire(new OnPrivacyPolicyExit(exit, TermsLink.WasRead(SceneObject, isPrivacy: true), TermsLink.WasRead(SceneObject, isPrivacy: false), WindowVisit.Take(SceneObject)));
}

/// <summary>Tells each time what the player did in the settings of a running level.</summary>
public sealed class LevelSettingsAnalyticsComponent : FrameworkBehaviour<SignalBus>
{
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private IChampionsTournament _championsTournament = null!;
    [Inject] private ISideCharacterQuestsLauncher _sideCharacterQuests = null!;

    [Authored] private SettingsButtonPanel _panel = null!;
    [Authored] private SettingsMusicButton _music = null!;
    [Authored] private SettingsSoundButton _sound = null!;

    private int _musicPressesBefore;
    private int _soundPressesBefore;

    protected override void OnStart()
    {
        _panel.Opened += OnOpened;
        _panel.Closed += OnClosed;
    }

    private void OnOpened() => (_musicPressesBefore, _soundPressesBefore) = (_music.PressCount, _sound.PressCount);

    private void OnClosed() => _signalBus.Fire(new OnLevelSettingsClose(
        _panel.IsLeaving, _sound.IsOn, _sound.PressCount - _soundPressesBefore, _music.IsOn, _music.PressCount - _musicPressesBefore,
        _sideCharacterQuests.GetKindOfPlay(_championsTournament.IsActive)));
}
