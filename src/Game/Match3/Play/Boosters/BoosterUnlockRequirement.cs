using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Met from the booster's unlock stage on.</summary>
public sealed class BoosterUnlockRequirement(
    ILevelsChart levelsChart, IBoosterBalancePart boosterBalance, BalanceBoosterUnlockRequirementData data) : IBoosterUnlockRequirement
{
    private readonly int _requiredStage = boosterBalance.GetBalanceItemById(data.BoosterId).UnlockStage;

    public bool CanComplete => levelsChart.MainGameStage.CurrentValue >= _requiredStage;

    public sealed class Factory : BoundFactory<IBoosterUnlockRequirementData, IBoosterUnlockRequirement>;
}

/// <summary>Keeps a booster locked until the stage that the balance names.</summary>
public sealed class BalanceBoosterUnlockRequirementData : IBoosterUnlockRequirementData
{
    [Authored, UnlockableMatch3Booster] private int _searchBalanceForBoosterId = 0;

    public int BoosterId => _searchBalanceForBoosterId;
}
