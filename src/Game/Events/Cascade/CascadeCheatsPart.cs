using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Cascades.Impl;

/// <summary>Gives testers points without playing for them.</summary>
public sealed class CascadeCheatsPart(ISaveStateProvider saveStateProvider) : BaseCheatsPartGeneric<ICascade>
{
    private const string Category = "Events/Cascade";

    private static readonly int[] Points = [10, 100, 1000, 10000, -10, -100, -1000, -10000];

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        .. Points.Select(points => Button(Category, $"{points}", () => AddPoints(points))),
        Button(Category, "=0", () => AddPoints(-Module.Collected)),
        Button(Category, "Log Collected", () => Log.Info($"#CascadeCheats# Collected: {Module.Collected}")),
    ];

    /// <summary>The event's window shows them when it opens.</summary>
    private void AddPoints(int points)
    {
        var before = Module.Collected;
        Module.AddCollected(Math.Max(points, -before));
        saveStateProvider.CascadeSave.AddToCollectedInWindow += Module.Collected - before;
        Module.ResetReplenishData();
    }
}
