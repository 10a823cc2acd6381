namespace Server;

/// <summary>Somebody of the neighbourhood who takes part in contests without a computer.</summary>
public sealed record Neighbour(string Id, string Name, int Face, bool IsIslander = false);

/// <summary>How a kind of contest is held: its size with the players, and the points for a normal and a hard level.</summary>
public sealed record ContestKind(int Category, int Size, int Level, int HardLevel, ContestRule Rule = ContestRule.Points);

public enum ContestRule
{
    Points,

    /// <summary>Levels won in a row multiply their points, up to five times.</summary>
    RowsOfWins,

    /// <summary>Each third level brings tokens, and enough of them a rank.</summary>
    Tokens,
}

/// <summary>Everybody and everything in <c>neighbours.json</c>. The ranks are the tokens that each takes.</summary>
public sealed record Neighbourhood(IReadOnlyList<ContestKind> Contests, IReadOnlyList<int> Ranks, IReadOnlyList<Neighbour> People);

public sealed record GiftItem(int Id, int Quantity);

/// <summary>
/// A parcel of <c>gifts.json</c>: it comes so many days after the account was made, or each year <paramref name="On"/> a day
/// such as "06-24", for a week. Either may be opened long after it came, so its message names no day. The messages are named by the
/// numbers of their languages.
/// </summary>
public sealed record GiftPlan(string Id, int? AfterDays, string? On, IReadOnlyList<GiftItem> Items, IReadOnlyDictionary<int, string> Message);
