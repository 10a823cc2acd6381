namespace Engine;

public interface ILogHandler
{
    void Write(LogLevel level, string message, Exception? exception);
}
