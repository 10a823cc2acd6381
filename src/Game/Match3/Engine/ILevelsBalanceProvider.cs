/*
 * Looks up a level's balance by text asset or by name, optionally for a given balance id, with a
 * default balance beside the lookups.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Answers which balance a level has for this player now.</summary>
public interface ILevelsBalanceProvider
{
    LevelBalance DefaultLevelBalance { get; }

    bool TryGetLevelBalanceFromMain(TextAsset levelAsset, out LevelBalance levelBalance);

    bool TryGetLevelBalanceFromMain(string levelName, out LevelBalance levelBalance);

    /// <summary>
    /// The id may be null. Check the returned flag before using the balance.
    /// </summary>
    bool TryGetLevelBalance(TextAsset levelAsset, string? balanceId, out LevelBalance levelBalance);

    bool TryGetLevelBalance(string levelName, string? balanceId, out LevelBalance levelBalance);
}
