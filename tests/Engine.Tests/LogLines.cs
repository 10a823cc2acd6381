namespace Engine.Tests;

/// <summary>Collects what is logged until it is disposed.</summary>
public sealed class LogLines : ILogHandler, IDisposable
{
    private readonly ILogHandler _former = Log.Handler;

    public LogLines() => Log.Handler = this;

    public List<string> Lines { get; } = [];

    public void Write(LogLevel level, string message, Exception? exception) => Lines.Add(message);

    public void Dispose() => Log.Handler = _former;
}
