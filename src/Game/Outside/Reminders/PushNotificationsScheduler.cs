using Orvat.Framework.Notifications;

namespace Orvat.HollinOfUsko.PushNotification.Impl;

public interface IPushNotificationsScheduler
{
    /// <summary>Gives the system's ids of those that are left.</summary>
    IReadOnlyList<string> Schedule(IEnumerable<INotification> notifications);
}

/// <summary>Keeps reminders rare: none at night, none soon after the last or after leaving, and few a day.</summary>
public sealed class PushNotificationsScheduler(PushNotificationsDefinitionProvider definitionProvider, INativeNotificationsService nativeService) : IPushNotificationsScheduler
{
    private const string Tag = "#PushNotificationsScheduler#";

    public IReadOnlyList<string> Schedule(IEnumerable<INotification> notifications)
    {
        var left = Filter([.. notifications], definitionProvider.Config, Device.Now.DateTime);
        Log.Info($"{Tag} {nameof(Schedule)}: scheduling {left.Count} notification(s) after filtering.");
        return [.. left.Select(notification => nativeService.SetNotification(notification.Channel, notification.Time, notification.Header, notification.Text))];
    }

    public static IReadOnlyList<Notification> Filter(IReadOnlyList<INotification> notifications, PushNotificationsConfig config, DateTime now)
    {
        var accepted = new List<(Notification Notification, int Priority)>();
        foreach (var notification in notifications.Where(notification => notification.Time > now).OrderBy(notification => notification.Time))
        {
            var definition = config.Pushes.FirstOrDefault(candidate => candidate.Type == notification.PushType);
            var time = notification.Time;
            if (accepted is [.., var last] && time < last.Notification.Time.AddMinutes(config.CooldownMinutes))
                time = last.Notification.Time.AddMinutes(config.CooldownMinutes);
            if (config.IsQuiet(time))
            {
                if (definition is not { MoveToMorning: true })
                    continue;
                time = config.GetNextMorning(time);
            }
            if (time - now >= TimeSpan.FromMinutes(config.MinOfflineMinutes))
                accepted.Add((
                    new Notification(notification.PushType, notification.Channel, time, notification.Header, notification.Text), definition?.Priority ?? int.MaxValue));
        }
        return [.. accepted.GroupBy(entry => entry.Notification.Time.Date)
            .SelectMany(day => day.OrderBy(entry => entry.Priority).ThenBy(entry => entry.Notification.Time).Take(config.MaxPushesPerDay))
            .Select(entry => entry.Notification).OrderBy(notification => notification.Time)];
    }
}
