using Orvat.Framework.Balance;
using Orvat.Framework.Saves;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>What destroyed pieces are worth, by chip type.</summary>
public interface IBombBalancePart : IBalancePart
{
    IEnumerable<IBombBalanceItem> Items { get; }

    IBombBalanceItem GetBalanceItemById(int id);
}

public interface IBombBalanceItem
{
    int Points { get; }
}

public interface IBoosterBalancePart : IBalancePart
{
    IBoosterBalanceItem GetBalanceItemById(int boosterId);
}

public interface IBoosterBalanceItem
{
    /// <summary>The main stage from which on the player has the booster.</summary>
    int UnlockStage { get; }

    bool IsFreeOnUnlock { get; }
}

/// <summary>Which boosters the player has, by booster id.</summary>
public interface IBoosterSavesPart : ISavesPart
{
    bool IsBoosterUnlocked(int boosterId);

    bool IsBoosterFree(int boosterId);

    /// <summary>Counts: a booster unlocked twice has to be locked twice.</summary>
    void SetBoosterUnlocked(int boosterId, bool isUnlocked);

    /// <summary>Counts as well.</summary>
    void SetBoosterFree(int boosterId, bool isFree);

    /// <summary>Whether its next use costs nothing, whenever that is.</summary>
    bool IsBoosterFreeOnce(int boosterId);

    void SetBoosterFreeOnce(int boosterId, bool isFree);

    /// <summary>Those of a level that is won.</summary>
    void DisableFreeBoosters();

    /// <summary>Unlocked, and new to the player, who has not been told yet, or left before they could read it.</summary>
    IList<int> Unread { get; }
}

public interface IMatch3ExtraMovesBalancePart : IBalancePart
{
    /// <summary>The offer after so many were bought in the level; the last one repeats.</summary>
    IMovePurchaseData GetBalanceItemById(int prolongationId);
}

/// <summary>Crystals for a won level.</summary>
public interface IMatch3RewardsBalancePart : IBalancePart
{
    int NormalLevelCrystalsRewardAmount { get; }

    int HardLevelCrystalsRewardAmount { get; }

    int VeryHardLevelCrystalsRewardAmount { get; }
}
