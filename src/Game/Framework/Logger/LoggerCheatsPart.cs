using Orvat.Framework.Cheats;
using Orvat.Framework.Logger.Impl;

namespace Orvat.Framework.Logger.Cheats;

/// <summary>Lets testers fill the log.</summary>
public sealed class LoggerCheatsPart(ICheats cheats) : BaseCheatsPartGeneric<LoggerModule>(cheats)
{
    private const string Category = "Log";

    [Cheat("Log trash", Category)]
    public void LogTrash() => Log.Info(GetTrash());

    [Cheat("Log more trash", Category)]
    public void ClearCache()
    {
        for (var i = 0; i < 10; i++)
            LogTrash();
    }

    [Cheat("Log Error", Category)]
    public void LogError() => Log.Error($"[TEST ERROR] {Guid.NewGuid()}");

    [Cheat("Throw Exception", Category)]
    public void ThrowException() => throw new InvalidOperationException($"[TEST THROW EXCEPTION] {Guid.NewGuid()}");

    [Cheat("Log Exception", Category)]
    public void LogException() => Log.Exception(new InvalidOperationException($"[TEST LOG EXCEPTION] {Guid.NewGuid()}"));

    private static string GetTrash() => $"[TRASH] {string.Concat(Enumerable.Range(0, 1000).Select(_ => Guid.NewGuid()))}";
}
