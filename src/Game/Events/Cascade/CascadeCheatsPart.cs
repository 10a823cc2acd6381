using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.Cascades.Impl;

/// <summary>Gives testers points without playing for them.</summary>
public sealed class CascadeCheatsPart : BaseCheatsPartGeneric<ICascade>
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

    private void AddPoints(int points)
    {
        Module.AddCollected(Math.Max(points, -Module.Collected));
        Module.ResetReplenishData();
    }
}
