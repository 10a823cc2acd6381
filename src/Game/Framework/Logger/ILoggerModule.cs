namespace Orvat.Framework.Logger;

/// <summary>Tells others of all that is logged, on the thread that logs it.</summary>
public interface ILoggerModule : IModule
{
    /// <summary>Kept for the log console in the game.</summary>
    bool IsConsoleShowingDisabled { get; set; }

    event Action<LogLevel, string>? OnLogReceived;

    event Action<Exception>? OnExceptionReceived;
}
