namespace Orvat.HollinOfUsko.LineEvents;

/// <summary>Stages that points fill one after the other. With all points one is still in the last stage, at its end.</summary>
/// <param name="Ends">The points with which each stage is full.</param>
public sealed record StageLine(IReadOnlyList<int> Ends)
{
    public static StageLine Empty { get; } = new([]);

    public int Count => Ends.Count;

    /// <summary>More points than these fill nothing.</summary>
    public int Max => GetStart(Count);

    public static StageLine FromLengths(IEnumerable<int> lengths)
    {
        var end = 0;
        return new([.. lengths.Select(length => end += length)]);
    }

    public int CountCompleted(int points) => Ends.TakeWhile(end => points >= end).Count();

    public int GetStage(int points) => Math.Min(CountCompleted(points), Count - 1);

    public int GetStart(int stage) => stage > 0 ? Ends[stage - 1] : 0;

    public int GetLength(int stage) => Ends[stage] - GetStart(stage);

    public int GetPointsInStage(int points) => Math.Max(points - GetStart(GetStage(points)), 0);
}
