namespace Orvat.Framework.Notifications;

/// <summary>Which message to show, and after how long.</summary>
public sealed class PushNotificationData
{
    [Authored] private string _templateId = "";

    public string TemplateId => _templateId;

    public int Delay { get; set; }
}
