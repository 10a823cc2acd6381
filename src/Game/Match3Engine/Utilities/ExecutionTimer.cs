namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Measures steps and writes their times to the log when disposed.</summary>
public sealed class ExecutionTimer(string title = "Execution") : IDisposable
{
    public string Title => title;

    public void Flash(string? name = null) => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}
