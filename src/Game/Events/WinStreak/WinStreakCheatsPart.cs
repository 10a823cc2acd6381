/*
 * Gives testers one entry that activates the streak before its start level is passed, and one for
 * each stage. Activating again does nothing. A stage is set directly, without the wins or losses
 * that would lead to it.
 */
using Orvat.Framework.Cheats;

namespace Orvat.HollinOfUsko.WinStreak.Impl;

public sealed class WinStreakCheatsPart(WinStreakResourceProvider resources) : BaseCheatsPartGeneric<WinStreakModule>
{
    private const string CATEGORY_NAME = "Events/WinStreak";

    /// <summary>
    /// Range takes a count, so the + 1 brings in the last stage: with 3 the entries are 0, 1, 2 and
    /// 3.
    /// </summary>
    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button(CATEGORY_NAME, "Activate Win Streak", () => Module.ActivateWinStreak()),
        .. Enumerable.Range(0, resources.MaxWinStreakStage + 1)
            .Select(stage => Button($"{CATEGORY_NAME}/ChangeStageCheats", $"Set win streak stage in {stage}", () => Module.SetWinStreakStage(stage))),
    ];
}
