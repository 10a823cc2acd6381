using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Counts for the running session what the pieces of the field bring it: chips of each colour, and points for the bonuses of the final blast.</summary>
public sealed class LevelEarnings(
    Match3SceneSubmodule scene, IMatch3Module match3Module, ICommonMatch3Config commonMatch3Config, IBombBalancePart bombBalance, Slots slots)
    : IInitializable, IDisposable
{
    /// <summary>What a skipped final blast is held to have earned for each move and bonus that was left.</summary>
    private const float PointsPerSkippedBonus = 1.3f;

    private const float PointsPerSkippedChip = 0.125f;

    /// <summary>A bonus earned points in the final blast.</summary>
    public event Action<Slot?, int>? OnBombExplosion;

    public void Initialize()
    {
        scene.OnSlotContentPrepareToDestruction += Count;
        scene.OnFinalBlastSkip += CountSkippedBlast;
    }

    public void Dispose()
    {
        scene.OnSlotContentPrepareToDestruction -= Count;
        scene.OnFinalBlastSkip -= CountSkippedBlast;
    }

    private void Count(ILevelSession? session, BaseSlotContent content, Slot? killer)
    {
        if (session is null)
            return;
        if (content is IBomb)
            CountBonus(session, content);
        else if (content is ColorChip chip && session.AllResourcesScores.TryGetValue((int)chip.Color, out var count))
            session.AllResourcesScores[(int)chip.Color] = count + 1;
    }

    private void CountBonus(ILevelSession session, BaseSlotContent bonus)
    {
        if (!scene.IsFinalBlastStarted || !match3Module.CanCollectCoins)
            return;
        var points = bombBalance.GetBalanceItemById(bonus.Match3ChipType).Points;
        if (points < 1)
            return;
        session.CollectedScoresByBomb += points;
        OnBombExplosion?.Invoke(bonus.ParentSlot, points);
    }

    /// <summary>The player gets what the blast would have earned.</summary>
    private void CountSkippedBlast()
    {
        if (match3Module.LevelSession.Value is not { } session || !match3Module.CanCollectCoins)
            return;
        var (bonuses, coins) = (0, 0);
        foreach (var slot in slots.All)
        {
            if (slot.Block is not null)
                continue;
            if (slot.Chip is IBomb)
                bonuses++;
            else if (slot.Chip is ColorChip chip && chip.Color == commonMatch3Config.ResourcedColorChip)
                coins++;
        }
        session.CollectedScoresByBomb += (int)((PointsPerSkippedBonus + PointsPerSkippedChip * coins) * (scene.BonusesToCome + bonuses));
    }
}
