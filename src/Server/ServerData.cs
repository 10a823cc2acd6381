using System.Text.Json.Serialization;

namespace Server;

/// <summary>All that the server remembers, as it stands in its file.</summary>
internal sealed class ServerData
{
    /// <summary>Drawn by lot for each file: logins of another one are worth nothing here.</summary>
    public byte[] SigningKey { get; init; } = [];

    public List<Account> Accounts { get; init; } = [];

    /// <summary>The ways into accounts that were deleted, of which nothing else is left. They can't be read back.</summary>
    public List<string> Deleted { get; init; } = [];

    public List<StoredObject> Objects { get; init; } = [];

    public List<Contest> Contests { get; init; } = [];

    public League League { get; set; } = new();

    /// <summary>Takes over all that the other one remembers. The key stays.</summary>
    public void Become(ServerData other)
    {
        Refill(Accounts, other.Accounts);
        Refill(Deleted, other.Deleted);
        Refill(Objects, other.Objects);
        Refill(Contests, other.Contests);
        League = other.League;
    }

    /// <summary>Nothing is left of who has no account any more.</summary>
    public void ForgetWhoLeft()
    {
        var known = Accounts.Select(account => account.Id).ToHashSet();
        Objects.RemoveAll(text => !known.Contains(text.OwnerId));
        foreach (var scores in Contests.Select(contest => contest.Scores).Append(League.Scores))
            scores.RemoveAll(score => !known.Contains(score.OwnerId));
        if (League.Scores.Count == 0)
            League.Begun = null;
    }

    private static void Refill<T>(List<T> list, List<T> content)
    {
        list.Clear();
        list.AddRange(content);
    }
}

internal sealed class Account
{
    public required string Id { get; init; }

    public required string Username { get; set; }

    public required DateTimeOffset Created { get; init; }

    public string DisplayName { get; set; } = "";

    public string AvatarUrl { get; set; } = "";

    public string Metadata { get; set; } = "{}";

    public Secret? Email { get; set; }

    public string? PasswordHash { get; set; }

    public Secret? CustomId { get; set; }

    public List<Secret> DeviceIds { get; init; } = [];

    public List<string> AcceptedGifts { get; init; } = [];

    public List<PaceMark> PaceMarks { get; init; } = [];

    /// <summary>Boards show it; who has not chosen a name yet is known by the one that the server gave.</summary>
    [JsonIgnore]
    public string ShownName => DisplayName.Length > 0 ? DisplayName : Username;
}

/// <summary>How far a player was when joining a contest; from this follows how fast they play.</summary>
internal sealed record PaceMark(DateTimeOffset Time, int Levels, bool IsOfLastWeek);

internal sealed class StoredObject
{
    public required string Collection { get; init; }

    public required string Key { get; init; }

    public required string OwnerId { get; init; }

    public required string Value { get; set; }

    public required string Version { get; set; }
}

/// <summary>A player's points, and since when: of two with the same the earlier is ahead.</summary>
internal sealed record Score(string OwnerId, long Points, DateTimeOffset Since)
{
    /// <summary>When the player came into the group. Older files don't say it.</summary>
    public DateTimeOffset? Joined { get; init; }

    /// <summary>When the contest began for the player, in seconds. None if it is when the group's did.</summary>
    public long? Start { get; init; }
}

/// <summary>One group of a contest. Start and length come from whoever opened it; for others it may begin a little earlier or later.</summary>
internal sealed class Contest
{
    public required string Id { get; init; }

    public required int Category { get; init; }

    public required long Start { get; init; }

    public required long Duration { get; init; }

    /// <summary>With the time zone of whoever opened it, whose neighbours sleep at the same hours.</summary>
    public required DateTimeOffset Joined { get; init; }

    /// <summary>Levels a day.</summary>
    public required double Pace { get; init; }

    public List<Score> Scores { get; init; } = [];

    /// <summary>The latest time for which the board was seen: a clock set back takes no points from anybody, unless it was days ahead.</summary>
    public DateTimeOffset Seen { get; set; }

    [JsonIgnore]
    public DateTimeOffset End => DateTimeOffset.FromUnixTimeSeconds(Start + Duration);
}

/// <summary>The one board that never ends.</summary>
internal sealed class League
{
    public const string Id = "champions";

    public DateTimeOffset? Begun { get; set; }

    public double Pace { get; set; }

    public List<Score> Scores { get; init; } = [];

    public DateTimeOffset Seen { get; set; }
}
