using Orvat.DeveVudodad.Match3.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Keeps a booster locked until the stage that the balance names.</summary>
public sealed class BalanceBoosterUnlockRequirementData : IBoosterUnlockRequirementData
{
    [Authored] private int _searchBalanceForBoosterId = 0;

    public int BoosterId => _searchBalanceForBoosterId;
}
