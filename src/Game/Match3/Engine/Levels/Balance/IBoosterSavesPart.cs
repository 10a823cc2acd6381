using Orvat.Framework.Saves;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Which boosters the player has, by booster id.</summary>
public interface IBoosterSavesPart : ISavesPart
{
    bool IsBoosterUnlocked(int boosterId);

    bool IsBoosterFree(int boosterId);

    /// <summary>Counts: a booster unlocked twice has to be locked twice.</summary>
    void SetBoosterUnlocked(int boosterId, bool isUnlocked);

    /// <summary>Counts as well.</summary>
    void SetBoosterFree(int boosterId, bool isFree);

    void DisableFreeBoosters();
}
