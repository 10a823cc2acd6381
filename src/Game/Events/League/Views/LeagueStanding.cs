using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>Says where the player stands, and leads to the board.</summary>
public sealed class LeagueStanding : FrameworkBehaviour<ChampionsTournament>
{
    public const string OpenedFrom = "dlg_level_start";

    [Inject] private ChampionsTournament _championsTournament = null!;
    [Inject] private LeagueSeries _series = null!;
    [Inject] private ChampionsTournamentLeaderboard _leaderboard = null!;
    [Inject] private ILocalization _localization = null!;

    /// <summary>With the place.</summary>
    [Authored] private Text _place = null!;
    [Authored] private string _placeKey = "";

    /// <summary>In place of it after a level that led no further up: a number that stands still is no news.</summary>
    [Authored] private string _samePlaceKey = "";
    [Authored] private Text? _score = null;

    /// <summary>What the last level brought.</summary>
    [Authored] private Text? _gain = null;
    [Authored] private Button? _button = null;

    protected override void OnStart()
    {
        Show();
        _leaderboard.OnUpdated += Show;
        _button?.Clicked += OpenBoard;
    }

    protected override void OnDestroy()
    {
        if (_leaderboard is not null)
            _leaderboard.OnUpdated -= Show;
    }

    private void Show()
    {
        var place = _championsTournament.Rank;
        var text = place > 0 ? $"{place}" : "-";
        var before = _series.RankBeforeLastLevel;
        _place.Value = _samePlaceKey.Length > 0 && before > 1 && place >= before ? _localization.GetText(_samePlaceKey)
            : _placeKey.Length > 0 ? string.Format(_localization.GetText(_placeKey), text)
            : text;
        _score?.Value = $"{_championsTournament.Scores}";
        _gain?.Value = $"+{_series.LastLevelGain}";
    }

    private void OpenBoard() =>
        _championsTournament.ShowChampionsTournamentWindow(new OfferWindowAnalyticsData(OpenedFrom, "", ""), LayersId.Windows, isModalView: true).Forget();
}
