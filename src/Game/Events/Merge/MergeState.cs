using Newtonsoft.Json;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.DeveVudodad.Merge;

/// <summary>All that the event remembers. Its balance is the one that it began with.</summary>
public sealed class MergeState
{
    [JsonProperty("_collectedPoints")]
    public int CollectedPoints { get; set; }

    [JsonProperty("_config")]
    public MergeConfig Config { get; set; } = new();

    [JsonProperty("_mergeFieldState")]
    public MergeFieldState MergeFieldState { get; set; } = new();

    [JsonProperty("_mergeCollectionState")]
    public MergeCollectionState MergeCollectionState { get; set; } = new();

    /// <summary>What the numbers of the cards mean, whatever month the next start falls into.</summary>
    [JsonProperty("_seasonName")]
    public string SeasonName { get; set; } = "";

    public MergeCellState GetCellState(int x, int y) => MergeFieldState.Columns[x].Cells[y];

    public MergeCellState GetCellState(Int2 position) => GetCellState(position.x, position.y);

    /// <summary>What Barbara pays for a card.</summary>
    public int GetTokensCountByRemovedCard(int level) => Config.TokensByRemoveCards.Find(row => row.Level == level)?.TokensCount ?? 0;

    public int GetTokensCountByComplexity(LevelComplexity complexity) =>
        Config.TokensCountByComplexity.Find(row => row.Complexity == complexity)?.TokensCount ?? 0;
}

/// <summary>The table: x counts its columns to the right, y the cells of a column downwards.</summary>
public sealed class MergeFieldState
{
    public bool IsFieldUnlocked { get; set; }

    public List<MergeColumn> Columns { get; set; } = [];

    [JsonIgnore]
    public IEnumerable<(Int2 Position, MergeCellState Cell)> Cells =>
        Columns.SelectMany((column, x) => column.Cells.Select((cell, y) => (new Int2(x, y), cell)));
}

public sealed class MergeColumn
{
    public List<MergeCellState> Cells { get; set; } = [];
}

public sealed class MergeCellState
{
    public MergeCellStatus Status { get; set; }

    /// <summary>Means something only while the cell is filled.</summary>
    public CardData CardData { get; set; } = new(0, 0);

    public void Fill(CardData card) => (Status, CardData) = (MergeCellStatus.Filled, card);
}

public enum MergeCellStatus
{
    Unplayable = 0,
    Empty = 10,

    /// <summary>Below the awning.</summary>
    Locked = 20,
    Filled = 30,
}

/// <summary>Which thing a card shows: its shelf, and how far it has been made there. Both count from 0.</summary>
public sealed record CardData(int Collection, int Level);
