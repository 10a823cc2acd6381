using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.WinStreak.Impl;

public sealed class WinStreakCheatsPart(WinStreakModule winStreak, ISaveStateProvider saveStateProvider) : BaseCheatsPart
{
    private const string CATEGORY_NAME = "Events/WinStreak";

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button(CATEGORY_NAME, "Activate Win Streak", winStreak.ActivateWinStreak),
        Button(CATEGORY_NAME, "Enable Mega Pinwheel Stage", () => saveStateProvider.WinStreakSave.IsMegaPinwheelActive = true),
        .. Enumerable.Range(0, winStreak.MaxWinStreakProgress() + 1)
            .Select(stage => Button($"{CATEGORY_NAME}/ChangeStageCheats", $"Set win streak stage in {stage}", () => winStreak.SetWinStreakStage(stage))),
    ];
}
