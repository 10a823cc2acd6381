namespace Engine;

/// <summary>What the program tells its developers. Every line goes through one replaceable handler.</summary>
public static class Log
{
    /// <summary>Called on the thread that logs. Whoever replaces it forwards to the handler it found.</summary>
    public static ILogHandler Handler { get; set; } = new ConsoleLog();

    public static void Info(string message) => Handler.Write(LogLevel.Log, message, null);

    public static void Warning(string message) => Handler.Write(LogLevel.Warning, message, null);

    public static void Error(string message) => Handler.Write(LogLevel.Error, message, null);

    public static void Exception(Exception exception) => Handler.Write(LogLevel.Exception, exception.Message, exception);
}
