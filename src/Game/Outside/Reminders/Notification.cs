using Orvat.Framework.Notifications;

namespace Orvat.HollinOfUsko.PushNotification.Impl;

/// <summary>A reminder that somebody wants to give.</summary>
public interface INotification
{
    PushType PushType { get; }

    ChannelId Channel { get; }

    /// <summary>By the player's clock.</summary>
    DateTime Time { get; }

    string Header { get; }

    string Text { get; }
}

public sealed record Notification(PushType PushType, ChannelId Channel, DateTime Time, string Header, string Text) : INotification;

/// <summary>Knows one feature, and what there would be to remind of if the player left now.</summary>
public interface INotificationsProvider
{
    IEnumerable<INotification> Create();
}
