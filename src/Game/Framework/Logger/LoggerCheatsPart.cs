/*
 * Offers buttons that send test lines and exceptions through Log to whatever handler stands there.
 * Each text carries a new GUID, and LoggerModule throttles by type and message, so pressing a
 * button twice within a second still gets both exceptions through.
 */
using Orvat.Framework.Cheats;
using Orvat.Framework.Logger.Impl;

namespace Orvat.Framework.Logger.Cheats;

/// <summary>Lets testers fill the log.</summary>
public sealed class LoggerCheatsPart : BaseCheatsPartGeneric<LoggerModule>
{
    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button("Log", "Log trash", LogTrash),
        Button("Log", "Log more trash", LogMoreTrash),
        Button("Log", "Log Error", () => Log.Error($"[TEST ERROR] {Guid.NewGuid()}")),
        Button("Log", "Throw Exception", () => throw new InvalidOperationException($"[TEST THROW EXCEPTION] {Guid.NewGuid()}")),
        Button("Log", "Log Exception", () => Log.Exception(new InvalidOperationException($"[TEST LOG EXCEPTION] {Guid.NewGuid()}"))),
    ];

    /// <summary>
    /// A thousand GUIDs of 36 characters each are joined without gaps, which makes one line of a
    /// little over 36,000 characters.
    /// </summary>
    private static void LogTrash() => Log.Info($"[TRASH] {string.Concat(Enumerable.Range(0, 1000).Select(_ => Guid.NewGuid()))}");

    private static void LogMoreTrash()
    {
        for (var i = 0; i < 10; i++)
            LogTrash();
    }
}
