/*
 * Finds the balance of a level for a balance variant and a group of players. The lookup narrows
 * from variant to segment to level, and falls back first to the default variant, then to one
 * balance for all unlisted levels.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>All variants of the balance.</summary>
public sealed class LevelsBalanceConfig : DataAsset
{
    [Authored] private List<LevelsBalance> _balances = [];
    [Authored] private string _defaultBalanceId = "";
    [Authored] private LevelBalance _defaultLevelBalance = new();

    public string DefaultBalanceId => _defaultBalanceId;

    public LevelBalance DefaultLevelBalance => _defaultLevelBalance;

    /// <summary>False with the default balance where the level is not listed.</summary>
    public bool TryGetLevelBalance(string levelName, out LevelBalance balance, string? balanceId, string? segmentId)
    {
        // The default variant is asked for the same segment, so a null or unknown segmentId fails
        // both lookups and ends at the default level balance. A missing segment gives null, which
        // "== true" counts as not found.
        if (GetBalanceSegment(balanceId, segmentId)?.TryGetLevelBalance(levelName, out var found) == true
            || GetBalanceSegment(_defaultBalanceId, segmentId)?.TryGetLevelBalance(levelName, out found) == true)
        {
            balance = found!;
            return true;
        }
        balance = _defaultLevelBalance;
        return false;
    }

    public LevelsBalanceSegment? GetBalanceSegment(string? balanceId, string? segmentId) =>
        GetBalance(balanceId)?.TryGetBalanceSegment(segmentId, out var segment) == true ? segment : null;

    public LevelsBalance? GetBalance(string? balanceId) => _balances.Find(balance => balance.BalanceId == balanceId);

    public IEnumerable<LevelsBalance> GetBalances() => _balances;
}
