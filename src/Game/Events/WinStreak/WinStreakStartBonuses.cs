using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.WinStreak.Impl;

/// <summary>The bonuses that a row of wins brings to the running level: drawn once, so that there is room for just what is placed.</summary>
public sealed class WinStreakStartBonuses(IWinStreak winStreak, IMatch3Module match3Module, WinStreakMatch3Config config)
{
    private ILevelSession? _session;

    public int Stage { get; private set; }

    private List<BaseChip> Bonuses { get; set; } = [];

    public IReadOnlyList<BaseChip> Get()
    {
        if (match3Module.LevelSession.Value is not { } session)
            return [];
        if (session != _session)
        {
            _session = session;
            Stage = winStreak.IsActive ? winStreak.CurrentWinStreakStage.CurrentValue : 0;
            Bonuses = Stage > 0 ? config.GetBombsByWinStreakProgress(Stage) : [];
        }
        return Bonuses;
    }
}
