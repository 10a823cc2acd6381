namespace Orvat.Framework;

/// <summary>Logs results and keeps the lines of those that failed, until their owner reports them.</summary>
public sealed class ResultLogger
{
    private readonly List<string> _lines = new(32);

    /// <summary>Keeps the line too, unless it is only to be logged.</summary>
    public void Register(string moduleName, IResult result, bool onlyLog)
    {
        if (!IsNamed(moduleName))
            return;
        if (result is null)
        {
            Log.Exception(new ArgumentNullException(nameof(result)));
            return;
        }
        var line = $"#{moduleName}# - {result.Message} StatusCode:{result.StatusCode} GrpcCode:{result.GrpcCode}";
        Log.Info(line);
        if (!onlyLog)
            _lines.Add(line);
    }

    public void Register(string moduleName, string message, bool onlyLog)
    {
        if (!IsNamed(moduleName))
            return;
        if (string.IsNullOrEmpty(message))
        {
            Log.Exception(new ArgumentException(nameof(message)));
            return;
        }
        Log.Info($"#{moduleName}# - {message}");
        if (!onlyLog)
            _lines.Add(message);
    }

    public void Clear() => _lines.Clear();

    /// <summary>The kept lines, each after a bar.</summary>
    public override string ToString() => string.Concat(_lines.Select(line => $"|{line}"));

    private static bool IsNamed(string moduleName)
    {
        if (!string.IsNullOrEmpty(moduleName))
            return true;
        Log.Exception(new ArgumentException(nameof(moduleName)));
        return false;
    }
}
