using Orvat.Framework.Analytics;
using Orvat.Framework.Logger;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Something went wrong in a player's game.</summary>
public sealed record OnFaultSignal(string Type, string Message, string StackTrace);

/// <summary>Firebase hears of it as a technical event.</summary>
[Event("tech_exception")]
public sealed record TechException(string Type, string Message, string StackTrace) : EventData;

/// <summary>Lets the collector know of each exception that is logged, once the player allows it.</summary>
public sealed class FaultReports(ILoggerModule logger, SignalBus signalBus) : IInitializable, IDisposable
{
    /// <summary>A fault that comes in each frame is known by then.</summary>
    private const int MostReports = 20;

    private int _reports;

    public void Initialize() => logger.OnExceptionReceived += OnException;

    public void Dispose() => logger.OnExceptionReceived -= OnException;

    private void OnException(Exception exception)
    {
        if (Interlocked.Increment(ref _reports) > MostReports)
            return;
        var fault = new OnFaultSignal($"{exception.GetType()}", FaultText.MessageOf(exception), FaultText.PlaceOf(exception));
        MainThread.Context.Post(_ => signalBus.Fire(fault), null);
    }
}
