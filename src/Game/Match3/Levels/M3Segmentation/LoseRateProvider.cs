using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.SideCharacterQuests;

namespace Orvat.HollinOfUsko.M3Segmentation;

/// <inheritdoc/>
/// <remarks>Levels tell it of their start, and the balance needs to know the levels: so it looks for the balance only when it is asked.</remarks>
public sealed class LoseRateProvider(Container container, ISideCharacterQuestsLauncher sideCharacterQuestsLauncher) : ILoseRateProvider
{
    private int _startLevelLoseRate;

    public void StartLevel(string levelId) => _startLevelLoseRate = GetLoseRateForLevel(levelId);

    public int GetStartLevelLoseRate() => _startLevelLoseRate;

    public int GetLoseRateForLevel(string levelId)
    {
        var balances = container.Resolve<ILevelsBalanceProvider>();
        // Where the level is not listed, the answer holds the default balance.
        LevelBalance balance;
        if (sideCharacterQuestsLauncher.TryGetPlayingQuest(out var quest))
            balances.TryGetLevelBalance(levelId, quest.BalanceId, out balance);
        else
            balances.TryGetLevelBalanceFromMain(levelId, out balance);
        return balance.LoseRate;
    }
}
