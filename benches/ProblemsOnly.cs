using Engine;

namespace Bench;

/// <summary>Leaves the output to the figures: of what the game tells, only problems are said, and elsewhere.</summary>
internal sealed class ProblemsOnly : ILogHandler
{
    public void Write(LogLevel level, string message, Exception? exception)
    {
        if (level != LogLevel.Log)
            Console.Error.WriteLine($"{level}: {exception?.ToString() ?? message}");
    }
}
