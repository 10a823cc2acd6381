using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Nakama;

namespace Orvat.DeveVudodad.Tournaments;

/// <summary>A contest whose board lies on the server.</summary>
public interface ITournamentAction
{
    NakamaTournamentState TournamentStateByLastRequest { get; }

    bool IsQualificationInProgress { get; }

    ITournamentUserData GetCurrentTournamentUserData();

    string GetAnalyticsInfo();

    /// <summary>-1 for who is banned, 0 without a place.</summary>
    int GetPlaceAnalyticsData();

    string GetTournamentScoresAnalyticsData();
}
