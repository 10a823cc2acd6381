/*
 * Passes events marked for attribution to the attribution service as one flat set of texts, and
 * gives that service the player's id at construction and on each call of UpdateCustomerUserId. Log
 * builds and checks the values before it looks at the switch, so a bad user_guid is logged even
 * while sending is off.
 */
using Orvat.Analytics;
using Orvat.Framework.Analytics;
using Orvat.Framework.Platforms;
using Orvat.Framework.User;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Tells those who brought the player here.</summary>
public sealed class AppsFlyerAnalyticsAssistant : IAnalyticsAssistant, IAppsFlyerAnalyticsService
{
    private readonly IAttribution _attribution;
    private readonly IUser _user;

    public AppsFlyerAnalyticsAssistant(IAttribution attribution, IUser user)
    {
        (_attribution, _user) = (attribution, user);
        UpdateCustomerUserId();
    }

    public bool IsAnalyticsLogEnabled { get; set; } = true;

    public void UpdateCustomerUserId() => _attribution.SetCustomerUserId($"{_user.UserData.UserId}");

    public void Log(CommonData common, EventData data)
    {
        if (!data.IsForAttribution)
            return;
        // The fresh guid goes into a copy, so the caller's common data keeps its own.
        var values = GetValues(data.HasOwnGuid ? common with { EventGuid = Guid.NewGuid() } : common, data);
        UserGuidValidate(values);
        if (!IsAnalyticsLogEnabled)
            return;
        if (data.EventName.Length > 0)
            _attribution.LogEvent(data.EventName, values);
        else
            Engine.Log.Exception(new ArgumentException($"#AppsFlyerAnalyticsService# Missing event name in parameters. Keys: {string.Join(", ", values.Keys)}"));
    }

    private static void UserGuidValidate(Dictionary<string, string?> values)
    {
        if (values.TryGetValue("user_guid", out var player) && !GuidUtils.IsGuidTypeD(player))
            Engine.Log.Exception(new FormatException($"#AppsFlyerAnalyticsService# Invalid user_guid format - {player}"));
    }

    /// <summary>
    /// The Dictionary constructor throws on a repeated key, so an event's member must not share a
    /// name with a common one.
    /// </summary>
    private static Dictionary<string, string?> GetValues(CommonData common, EventData data) =>
        new(data.ToTexts().Concat(common.ToTexts().Where(value => value is not { Key: "first_version", Value: null or "" })));
}
