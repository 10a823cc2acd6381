namespace Orvat.HollinOfUsko.PushNotification.Impl;

/// <summary>Notifications, and asking for the permission to send them.</summary>
public interface IPushNotificationsSave
{
    bool IsEnabled { get; set; }

    bool PermissionRewardClaimed { get; set; }

    /// <summary>Promised, and paid once the permission is there.</summary>
    bool PermissionRewardClaimPending { get; set; }

    int PermissionPromptShows { get; set; }

    int M3WinsSinceLastPermissionShow { get; set; }

    bool NeedShowPermissionPromptAfterUpdate { get; set; }

    bool LoseStreakExitArmed { get; set; }

    /// <summary>The texts of a kind of notification take turns.</summary>
    int GetNextTextIndex(int type);

    void SetNextTextIndex(int type, int index);
}
