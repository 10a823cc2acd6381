using Orvat.Framework.Notifications;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.PushNotification.Impl;

/// <summary>Plans reminders when the window is minimised, and takes them back when the player is there again.</summary>
public sealed class PushNotificationsController(
    INativeNotificationsService nativeService, List<INotificationsProvider> providers, ISaveStateProvider saveStateProvider, IPushNotificationsScheduler scheduler,
    IPushNotificationsCategoriesConfig categoriesConfig) : IInitializable, IDisposable
{
    private const string Tag = "#PushNotificationsController#";

    private IReadOnlyList<string> _notificationIds = [];

    public void Initialize() => ApplicationEvents.PauseChanged += OnPause;

    public void Dispose()
    {
        ApplicationEvents.PauseChanged -= OnPause;
        nativeService.CancelAllNotifications();
    }

    private void OnPause(bool isPaused)
    {
        foreach (var id in _notificationIds)
            nativeService.CancelNotification(id);
        _notificationIds = [];
        if (isPaused && categoriesConfig.IsEnabled && saveStateProvider.GetSave().PushNotificationsSave.IsEnabled)
            // Others hear of the pause too, such as those who write the save.
            Guarded.Run(Plan);
    }

    private void Plan()
    {
        var planned = new List<INotification>();
        foreach (var provider in providers)
            Guarded.Run(() => planned.AddRange(provider.Create()));
        Log.Info($"{Tag} Planned {planned.Count} notification(s) before scheduler filtering: "
            + string.Join(", ", planned.Select(notification => $"[{notification.PushType}] at {notification.Time:yyyy-MM-dd HH:mm:ss}")));
        _notificationIds = scheduler.Schedule(planned);
    }
}
