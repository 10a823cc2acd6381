using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.UserAvatars;

namespace Orvat.DeveVudodad.Tournaments;

/// <summary>A row of a board. Saves keep it by the names of its members.</summary>
public sealed class TournamentActionUserData : ITournamentUserData
{
    public TournamentActionUserData()
    {
    }

    public TournamentActionUserData(ITournamentUserData user)
    {
        (PlayerName, AvatarUrl, Place) = (user.GetPlayerName(), user.GetAvatarUrl(), user.GetPlace());
        (Score, UserId, Metadata) = (user.GetScore(), user.GetUserId(), user.GetMetadata());
    }

    public string? PlayerName { get; set; }

    public string? AvatarUrl { get; set; }

    /// <summary>From 1 on; -1 for somebody without a place.</summary>
    public int Place { get; set; }

    public int Score { get; set; }

    public string? UserId { get; set; }

    /// <summary>JSON.</summary>
    public string? Metadata { get; set; }

    public TournamentActionUserData GetCopy() => new(this);

    public string? GetPlayerName() => PlayerName;

    public string? GetAvatarUrl() => AvatarUrl;

    public int GetPlace() => Place;

    public int GetScore() => Score;

    public string? GetUserId() => UserId;

    public string? GetMetadata() => Metadata;
}

/// <summary>The player's points before and after a gain that an icon has yet to show.</summary>
public readonly record struct TournamentActionReplenishData(int ScoreDataBeforeAdd, int ScoreDataAfterAdd)
{
    public int ScoreAdd => ScoreDataAfterAdd - ScoreDataBeforeAdd;

    public bool HasProgress => ScoreAdd != 0;
}

/// <summary>The rank that somebody has in the contest of the week, as far as it is known.</summary>
public sealed record ContestStatusByUserId(string UserId, UserWeeklyContestMetadata Metadata);

/// <summary>The rank that a contest of the week leads to.</summary>
public enum WeeklyContestStatus
{
    Non = 0,
    Master = 1,
    GrandMaster = 2,
    UskoLegend = 3,
}
