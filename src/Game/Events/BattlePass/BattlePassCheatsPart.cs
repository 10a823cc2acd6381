using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Brings testers to any gift of the month.</summary>
public sealed class BattlePassCheatsPart : BaseCheatsPartGeneric<ILiveOpsActionLauncher>
{
    private const string Category = "Events/Battle Pass";

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        .. new[] { 10, 50, 200 }.Select(points => Button(Category, $"{points}", () => Pass?.AddPointsByCheats(points))),
        Field<int>(Category, "Add points", points => Pass?.AddPointsByCheats(points)),
    ];

    private BattlePassAction? Pass => Module.GetLaunchedLiveOpsAction<BattlePassAction>();
}
