/*
 * Accepts all calls of ITechAnalytics and drops what they bring; only the two settable properties
 * keep their values.
 */
namespace Orvat.Analytics.Tech;

/// <summary>Sends nothing.</summary>
public sealed class MockTechAnalytics : ITechAnalytics
{
    /// <summary>
    /// Never becomes true, so nothing may wait for it.
    /// </summary>
    public bool IsInitialized => false;

    public bool IsAnalyticsLogEnabled { get; set; }

    public string ParameterValue => "";

    public string? SaveStateSourceFile { get; set; }

    public void LogEvent(TechEvent e)
    {
    }

    public void SetUserProperty(string name, string property)
    {
    }

    public void SetCommonParameter(string name, Func<string> getter)
    {
    }

    /// <summary>
    /// The getter is never called.
    /// </summary>
    public void SetCommonParameter(string name, Func<long> getter)
    {
    }

    public void SetUserId(string userId)
    {
    }
}
