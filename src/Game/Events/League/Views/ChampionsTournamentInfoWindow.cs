using Orvat.DeveVudodad.Tournaments.Impl;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>The rules of the league.</summary>
public sealed class ChampionsTournamentInfoWindow : Component
{
    [Authored] private LevelPointsView _points = null!;

    protected override void OnStart() => _points.Show(LeagueSeries.GetPoints);
}
