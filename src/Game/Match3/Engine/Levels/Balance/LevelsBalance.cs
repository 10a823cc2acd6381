using System.Diagnostics.CodeAnalysis;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>One variant of the balance, by groups of players.</summary>
public sealed class LevelsBalance
{
    [Authored] private string _balanceId = "";
    [Authored] private Dictionary<string, LevelsBalanceSegment> _balanceSegments = [];

    public string BalanceId => _balanceId;

    public bool TryGetBalanceSegment(string? segmentId, [NotNullWhen(true)] out LevelsBalanceSegment? segment)
    {
        segment = segmentId is null ? null : _balanceSegments.GetValueOrDefault(segmentId);
        return segment is not null;
    }
}

/// <summary>The balance of all levels for one group of players.</summary>
public sealed class LevelsBalanceSegment : DataAsset
{
    [Authored] private List<LevelBalanceByName> _levelsBalance = [];

    /// <summary>Have the levels that are not listed here, with so many moves more; or fewer, below 0.</summary>
    [Authored] private List<LevelsBalanceSegment> _basis = [];
    [Authored] private int _furtherMoves = 0;

    /// <summary>A level that has no more moves than that can spare only one.</summary>
    [Authored] private int _fewMoves = 0;

    public bool TryGetLevelBalance(string levelName, [NotNullWhen(true)] out LevelBalance? balance)
    {
        balance = _levelsBalance.Find(level => level.LevelName == levelName)?.LevelBalance;
        foreach (var segment in _basis)
        {
            if (balance is null && segment.TryGetLevelBalance(levelName, out var basis))
                balance = new LevelBalance(basis.MovesCount + (basis.MovesCount > _fewMoves ? _furtherMoves : Math.Max(-1, _furtherMoves)), basis.Complexity, basis.LoseRate);
        }
        return balance is not null;
    }

    public void ClearBalances() => _levelsBalance.Clear();

    public void AddBalanceForLevel(string levelName, LevelBalance balance) =>
        _levelsBalance.Add(new LevelBalanceByName(levelName, balance));
}

/// <summary>The balance of one level.</summary>
public sealed class LevelBalanceByName
{
    public LevelBalanceByName()
    {
    }

    public LevelBalanceByName(string levelName, LevelBalance levelBalance) => (LevelName, LevelBalance) = (levelName, levelBalance);

    public string LevelName { get; set; } = "";

    public LevelBalance LevelBalance { get; set; } = new();
}

/// <summary>How many moves a level has and how hard it is.</summary>
public sealed class LevelBalance
{
    public LevelBalance()
    {
    }

    public LevelBalance(int movesCount, LevelComplexity complexity, int loseRate) =>
        (MovesCount, Complexity, LoseRate) = (movesCount, complexity, loseRate);

    public int MovesCount { get; set; }

    public LevelComplexity Complexity { get; set; }

    public int LoseRate { get; set; }
}
