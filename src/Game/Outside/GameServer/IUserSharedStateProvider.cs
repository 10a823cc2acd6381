namespace Orvat.DeveVudodad.Nakama;

/// <summary>What the server keeps for this player and shares with the game, fetched once a run.</summary>
public interface IUserSharedStateProvider
{
    /// <summary>The state as JSON. Who subscribes later hears nothing of it.</summary>
    event Action<string>? Received;

    /// <summary>Gives it out once, null before it came.</summary>
    string? GetForDlgWelcome();
}
