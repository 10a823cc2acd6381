namespace Engine.Tests;

/// <summary>Keeps what is logged until it is disposed.</summary>
public sealed class CaughtLog : ILogHandler, IDisposable
{
    private readonly ILogHandler _former = Log.Handler;

    public CaughtLog() => Log.Handler = this;

    public List<string> Lines { get; } = [];

    public void Write(LogLevel level, string message, Exception? exception) => Lines.Add(message);

    public void Dispose() => Log.Handler = _former;
}
