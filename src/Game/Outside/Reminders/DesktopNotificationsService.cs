using System.Globalization;
using Orvat.Framework.Notifications;
using Orvat.Framework.Settings;
using Orvat.HollinOfUsko.Settings.Data;

namespace Orvat.HollinOfUsko.PushNotification.Impl;

/// <summary>Has the desktop show each message when its time comes. A desktop remembers none, so the game must run until then.</summary>
public sealed class DesktopNotificationsService(SignalBus signalBus) : INativeNotificationsService
{
    private static readonly TimeSpan LongestDelay = TimeSpan.FromHours(1);

    private readonly StubNativeNotificationsService _stub = new();
    private readonly Dictionary<string, PlannedMessage> _planned = [];
    private int _count;

    public string SetNotification(ChannelId channel, DateTime localTime, string title, string body)
    {
        if (Device.Messages is NoDesktopMessages)
            return _stub.SetNotification(channel, localTime, title, body);
        var id = (++_count).ToString(CultureInfo.InvariantCulture);
        _planned[id] = new PlannedMessage(localTime, title, body);
        if (_planned.Count == 1)
            ShowAll().Forget();
        return id;
    }

    public void CancelNotification(string id) => _planned.Remove(id);

    public void CancelAllNotifications() => _planned.Clear();

    private async ValueTask ShowAll()
    {
        while (_planned.Count > 0)
        {
            await Wait.NextUpdate();
            ShowDue();
        }
    }

    /// <summary>A computer that slept wakes up with several of them. The last one is news if it isn't old, the others are not.</summary>
    private void ShowDue()
    {
        var now = Device.Now.DateTime;
        if (!_planned.Values.Any(message => message.Time <= now))
            return;
        var due = _planned.Where(message => message.Value.Time <= now).OrderBy(message => message.Value.Time).ToArray();
        foreach (var (id, _) in due)
            _planned.Remove(id);
        var (shown, message) = due[^1];
        if (now - message.Time > LongestDelay)
            return;
        Device.Messages.Show(message.Title, message.Text, () => signalBus.Fire(new OnPushNotificationOpenedSignal(shown)));
    }

    private readonly record struct PlannedMessage(DateTime Time, string Title, string Text);
}

/// <summary>The player came back by a click on a message.</summary>
public sealed record OnPushNotificationOpenedSignal(string Id);

/// <summary>The device remembers the player's answer.</summary>
public sealed class DesktopNotificationsPermissionService(SettingsData settings, SignalBus signalBus) : INativeNotificationsPermissionService
{
    public bool IsPossible => Device.Messages.IsPossible;

    public bool IsPermissionGranted() => settings.IsNotificationEnabled;

    public void OpenPermissionSettings()
    {
        settings.IsNotificationEnabled = !settings.IsNotificationEnabled;
        signalBus.Fire(new SaveSettingsSignal());
    }
}
