namespace Orvat.DeveVudodad.Tournaments;

/// <summary>What every contest remembers of its board. Saves hold it by these names.</summary>
public abstract class TournamentState
{
    /// <summary>Empty until the player has joined.</summary>
    public string TournamentId { get; set; } = "";

    public string CurrentUserId { get; set; } = "";

    /// <summary>What the server knows.</summary>
    public int LastTrainedUserScore { get; set; }

    public List<TournamentActionUserData> LastTrainedUsersData { get; set; } = [];

    public bool IsBanned { get; set; }

    public List<ContestStatusByUserId> ContestStatusByUsersId { get; set; } = [];
}
