using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Notifications;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.HollinOfUsko.PushNotification.Impl;

/// <summary>Takes the player's answer, whether it was asked for or given in the settings, and pays for the first yes.</summary>
public sealed class PushNotificationsPermissionFlow(
    INativeNotificationsPermissionService permissionService, PushNotificationsPermissionSettings settings, ISaveStateProvider saveStateProvider, ITokens tokens) : IInitializable
{
    public const string REWARD_SOURCE = "local_push_opt_in";

    private readonly Subject<bool> _permissionStateSynced = new();

    public Observable<bool> PermissionStateSynced => _permissionStateSynced;

    private IPushNotificationsSave Save => saveStateProvider.GetSave().PushNotificationsSave;

    /// <summary>Another player may have answered on this device since.</summary>
    public void Initialize() => Save.IsEnabled = permissionService.IsPermissionGranted();

    /// <summary>Gives what a yes is worth, if anything. The player has it, and whoever called lets the counters follow.</summary>
    public ITransaction? Accept(PushNotificationsPermissionWindowData data)
    {
        var reward = data.IsRewardAvailable && !Save.PermissionRewardClaimed ? tokens.CreateTransaction(data.Reward.TokenId, data.Reward.Amount, REWARD_SOURCE) : null;
        Save.PermissionRewardClaimed |= reward is not null;
        Set(true);
        return reward;
    }

    public void Reject() => Set(false);

    public void RegisterWindowShown()
    {
        Save.PermissionPromptShows = Math.Min(Save.PermissionPromptShows + 1, settings.MaxPromptShows);
        Save.M3WinsSinceLastPermissionShow = 0;
        Save.NeedShowPermissionPromptAfterUpdate = false;
        saveStateProvider.Save(saveStateProvider.GetSave());
    }

    internal void Set(bool isEnabled)
    {
        if (permissionService.IsPermissionGranted() != isEnabled)
            permissionService.OpenPermissionSettings();
        Save.IsEnabled = isEnabled;
        Save.NeedShowPermissionPromptAfterUpdate = false;
        Save.M3WinsSinceLastPermissionShow = 0;
        saveStateProvider.Save(saveStateProvider.GetSave());
        _permissionStateSynced.OnNext(isEnabled);
    }
}
