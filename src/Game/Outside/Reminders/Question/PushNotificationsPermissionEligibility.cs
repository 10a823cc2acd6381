using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Notifications;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.PushNotification.Impl;

/// <summary>Knows whether it is time to ask, and counts the levels until the next time.</summary>
public sealed class PushNotificationsPermissionEligibility(
    PushNotificationsPermissionSettings settings, IGameProgressData gameProgressData, IPushNotificationsCategoriesConfig categoriesConfig, IMatch3Module match3Module,
    ISaveStateProvider saveStateProvider, ITokens tokens, INativeNotificationsPermissionService permissionService) : IInitializable, IDisposable
{
    private IPushNotificationsSave Save => saveStateProvider.GetSave().PushNotificationsSave;

    public void Initialize() => match3Module.OnAllTargetsIsReached += RegisterMatch3Win;

    public void Dispose() => match3Module.OnAllTargetsIsReached -= RegisterMatch3Win;

    public bool CanShow() =>
        (categoriesConfig.IsChurnedPushesEnabled || categoriesConfig.IsGameplayPushesEnabled) && !Save.IsEnabled && Save.PermissionPromptShows < settings.MaxPromptShows
        && IsTime() && permissionService.IsPossible;

    public PushNotificationsPermissionWindowData CreateWindowData() => new(settings.Reward, !Save.PermissionRewardClaimed);

    /// <summary>Who has an older game sees what it is good for as soon as the lives are gone, and not before.</summary>
    private bool IsTime() => Save switch
    {
        { PermissionPromptShows: 0, NeedShowPermissionPromptAfterUpdate: true } =>
            !tokens.IsTokenExistAndPositiveAmount((int)TokenId.Life) && !tokens.IsTokenExistAndPositiveAmount((int)TokenId.LivesUnlimited),
        { PermissionPromptShows: 0 } => gameProgressData.PassedLevels.CurrentValue >= settings.UnlockLevel,
        var save => gameProgressData.PassedLevels.CurrentValue >= settings.UnlockLevel
            && save.M3WinsSinceLastPermissionShow >= settings.RetryWinThresholds[save.PermissionPromptShows - 1],
    };

    private void RegisterMatch3Win(ILevelSession session)
    {
        if (!saveStateProvider.SideCharacterQuestsSave.IsSideCharacterQuestPlaying && Save.PermissionPromptShows >= 1 && Save.PermissionPromptShows < settings.MaxPromptShows)
            Save.M3WinsSinceLastPermissionShow = Math.Min(Save.M3WinsSinceLastPermissionShow + 1, settings.RetryWinThresholds[Save.PermissionPromptShows - 1]);
    }
}
