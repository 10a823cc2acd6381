using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Nakama;

namespace Orvat.DeveVudodad.Tournaments;

/// <summary>A contest whose board lies on the server.</summary>
public interface ITournamentAction
{
    NakamaTournamentState TournamentStateByLastRequest { get; }

    bool IsQualificationInProgress { get; }

    /// <summary>Its lesson runs.</summary>
    bool IsTutorial { get; }

    /// <summary>In whole seconds, as the server knows it.</summary>
    long StartDateTicks { get; }

    int CurrentUserScore { get; }

    ITournamentUserData GetCurrentTournamentUserData();

    string GetAnalyticsInfo();

    /// <summary>-1 for who is banned, 0 without a place.</summary>
    int GetPlaceAnalyticsData();

    string GetTournamentScoresAnalyticsData();
}
