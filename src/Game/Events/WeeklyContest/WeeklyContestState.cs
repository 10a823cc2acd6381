using Orvat.DeveVudodad.Tournaments;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>What a contest remembers. Saves hold it by these names.</summary>
public sealed class WeeklyContestState : TournamentState
{
    public WeeklyContestConfig WeeklyContestConfig { get; set; } = new();

    public List<ChallengeState> ChallengesState { get; set; } = [];

    public List<EventState> EventsState { get; set; } = [];

    /// <summary>The points on the board, too.</summary>
    public int Tokens { get; set; }

    /// <summary>When the player looked last.</summary>
    public int LastVisibleTokens { get; set; }

    /// <summary>Levels won in the time before this contest.</summary>
    public int PrevWeekCompletedLevels { get; set; }

    /// <summary>0 before there was one.</summary>
    public int LastVisibleCurrentUserPlace { get; set; }

    /// <summary>The last one that the icon told of; 0 before.</summary>
    public int LastVisibleCurrentUserPlaceInHud { get; set; }

    /// <summary>Each run of an event counts, not only the one that belongs to this contest.</summary>
    public bool IsActivitiesForOutOfRangeActionsEnabled { get; set; } = true;

    /// <summary>Until time is up.</summary>
    public bool CanGetMilestonesRewards { get; set; }

    /// <summary>Once is enough, also if only a clock that was ahead had ended the contest.</summary>
    public bool IsPlacePaid { get; set; }
}

/// <summary>How far the player is with a task.</summary>
public interface ITaskState
{
    int Progress { get; set; }
}

public sealed class ChallengeState : ITaskState
{
    public string ChallengeName { get; set; } = "";

    public int Progress { get; set; }
}

public sealed class EventState : ITaskState
{
    /// <summary>Of the event's run that belongs to the contest, in UTC.</summary>
    public long EventStartDateTicks { get; set; }

    public string EventName { get; set; } = "";

    public int Progress { get; set; }
}

/// <summary>What the player saw the last time, so that the window can show what happened since.</summary>
public sealed record WeeklyContestLastVisibleData(int LastVisibleCurrentUserPlace, int LastVisibleTokens);
