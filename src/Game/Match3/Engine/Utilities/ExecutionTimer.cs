/*
 * Takes one timestamp at construction, lets Flash note the time elapsed since then, and sends a
 * single log entry from Dispose, so a using block around the measured work is enough.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Measures steps and writes their times to the log when disposed.</summary>
public sealed class ExecutionTimer(string title = "Execution") : IDisposable
{
    private readonly long _start = Stopwatch.GetTimestamp();
    private readonly List<(double Time, string? Name)> _checkpoints = [];

    public void Flash(string? name = null) => _checkpoints.Add((Stopwatch.GetElapsedTime(_start).TotalMilliseconds, name));

    public void Dispose()
    {
        var total = Stopwatch.GetElapsedTime(_start).TotalMilliseconds;
        if (_checkpoints.Count == 0)
        {
            Log.Info($"{title}: {total} ms.");
            return;
        }
        var report = new StringBuilder($"{title}:\nTotal: {total} ms.");
        var before = 0.0;
        // Checkpoints hold time since the start, so each step is the difference from the one
        // before: marks at 5 and 12 ms are logged as 5 and 7. Time after the last mark shows only
        // in the total.
        for (var i = 0; i < _checkpoints.Count; i++)
        {
            var (time, name) = _checkpoints[i];
            report.Append(CultureInfo.CurrentCulture, $"\n{name ?? $"Checkpoint{i}"}: {time - before} ms.");
            before = time;
        }
        Log.Info(report.ToString());
    }
}
