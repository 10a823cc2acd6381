/*
 * Listens to the logger from Initialize to Dispose and passes an exception on twice: whole to the
 * crash reports, then as a tech_exception event whose message and place FaultText has shortened.
 */
using Orvat.Analytics.Tech;
using Orvat.Framework.Logger;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Reports each exception that is logged.</summary>
public sealed class CrashlyticsService(ILoggerModule logger, ICrashReports crashReports, ITechAnalytics techAnalytics) : IInitializable, IDisposable
{
    /// <summary>One while a report is written must not lead to another report.</summary>
    [ThreadStatic] private static bool _isReporting;

    public void Initialize() => logger.OnExceptionReceived += OnExceptionHandler;

    public void Dispose() => logger.OnExceptionReceived -= OnExceptionHandler;

    private void OnExceptionHandler(Exception exception)
    {
        // The flag is each thread's own, so this drops what the report itself logs on this thread,
        // while another thread can still report.
        if (_isReporting)
            return;
        _isReporting = true;
        try
        {
            crashReports.LogException(exception);
            techAnalytics.LogEvent(new TechEvent
            {
                Name = "tech_exception",
                StringParameters = [new("type", $"{exception.GetType()}"), new("message", FaultText.MessageOf(exception)), new("stack_trace", FaultText.PlaceOf(exception))],
            });
        }
        finally
        {
            // Without the reset after a failed report, this thread would never report again.
            _isReporting = false;
        }
    }
}
