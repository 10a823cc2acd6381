namespace Engine;

public sealed class ConsoleLog : ILogHandler
{
    public void Write(LogLevel level, string message, Exception? exception)
    {
        var output = level is LogLevel.Log ? Console.Out : Console.Error;
        output.WriteLine(level is LogLevel.Log ? message : $"{level}: {exception?.ToString() ?? message}");
    }
}
