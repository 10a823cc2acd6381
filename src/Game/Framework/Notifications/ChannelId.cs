/*
 * Names the channels; StubNativeNotificationsService writes the member's name into its ids.
 */
namespace Orvat.Framework.Notifications;

public enum ChannelId
{
    Default = 0,
}
