/*
 * Offers two switches for the log console. One flips the module's flag that disables showing; the
 * other creates or deletes the marker file that LoggerComponent looks for at an error.
 */
using Orvat.Framework.Cheats;

namespace Orvat.Framework.Logger.Console;

/// <summary>Lets testers decide when the log console shows itself.</summary>
public sealed class LoggerComponentCheatsPart : BaseCheatsPartGeneric<ILoggerModule>
{
    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Toggle("Log", "Disable Showing Console", () => Module.IsConsoleShowingDisabled, _ => ResetIsConsoleShowingDisabled()),
        Toggle("Log", "Console enable", IsEnable, Enable),
    ];

    /// <summary>
    /// Inverts the present flag, so the value that the toggle passes is not needed.
    /// </summary>
    public void ResetIsConsoleShowingDisabled() => Module.IsConsoleShowingDisabled = !Module.IsConsoleShowingDisabled;

    private static bool IsEnable() => File.Exists(LoggerComponent.ConsoleEnablePath);

    private static void Enable(bool isEnabled)
    {
        // Only the file's existence is tested, so it can be empty. Deleting a file that is not
        // there raises no error.
        if (isEnabled)
            File.WriteAllText(LoggerComponent.ConsoleEnablePath, "");
        else
            File.Delete(LoggerComponent.ConsoleEnablePath);
    }
}
