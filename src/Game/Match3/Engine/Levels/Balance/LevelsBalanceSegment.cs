/*
 * Keeps the level balances of one group of players in a list that is searched by exact level name.
 */
using System.Diagnostics.CodeAnalysis;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The balance of all levels for one group of players.</summary>
public sealed class LevelsBalanceSegment : DataAsset
{
    [Authored] private List<LevelBalanceByName> _levelsBalance = [];

    public bool TryGetLevelBalance(string levelName, [NotNullWhen(true)] out LevelBalance? balance)
    {
        balance = _levelsBalance.Find(level => level.LevelName == levelName)?.LevelBalance;
        return balance is not null;
    }

    public void ClearBalances() => _levelsBalance.Clear();

    /// <summary>
    /// Appends without looking for the name; as the search takes the first match, an earlier entry
    /// for the level keeps precedence until ClearBalances.
    /// </summary>
    public void AddBalanceForLevel(string levelName, LevelBalance balance) =>
        _levelsBalance.Add(new LevelBalanceByName(levelName, balance));
}
