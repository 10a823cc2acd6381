using Orvat.Analytics.Tech;
using Orvat.Framework.Logger;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Reports each exception that is logged.</summary>
public sealed class CrashlyticsService(ILoggerModule logger, ICrashReports crashReports, ITechAnalytics techAnalytics) : IInitializable, IDisposable
{
    private const int PARAMETER_CAPACITY = 100;

    /// <summary>One while a report is written must not lead to another report.</summary>
    [ThreadStatic] private static bool _isReporting;

    public void Initialize() => logger.OnExceptionReceived += OnExceptionHandler;

    public void Dispose() => logger.OnExceptionReceived -= OnExceptionHandler;

    /// <summary>The end of the line says where it was.</summary>
    private static string GetStackTrace(Exception exception)
    {
        var place = exception.StackTrace?.Split('\n')[0].Trim() ?? "empty";
        return place.Length > PARAMETER_CAPACITY ? place[^PARAMETER_CAPACITY..] : place;
    }

    private void OnExceptionHandler(Exception exception)
    {
        if (_isReporting)
            return;
        _isReporting = true;
        try
        {
            crashReports.LogException(exception);
            techAnalytics.LogEvent(new TechEvent
            {
                Name = "tech_exception",
                StringParameters = [new("type", $"{exception.GetType()}"), new("message", exception.Message), new("stack_trace", GetStackTrace(exception))],
            });
        }
        finally
        {
            _isReporting = false;
        }
    }
}
