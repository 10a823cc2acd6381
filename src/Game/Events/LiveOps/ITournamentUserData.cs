namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Somebody who takes part in a contest.</summary>
public interface ITournamentUserData
{
    string? GetPlayerName();

    string? GetAvatarUrl();

    int GetPlace();

    int GetScore();

    string? GetUserId();

    string? GetMetadata();
}
