namespace Orvat.Analytics;

/// <summary>Tells the advertisers' service which installation became a player.</summary>
public interface IAppsFlyerAnalyticsService
{
    bool IsAnalyticsLogEnabled { get; set; }

    void UpdateCustomerUserId();
}
