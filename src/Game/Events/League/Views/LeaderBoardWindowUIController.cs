using Orvat.DeveVudodad.Tournaments.Impl;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>
/// Who may not take part can ask why, and while the league is closed nobody plays there. Once the race of the day is over the same button leads to its prize,
/// and is the only way out.
/// </summary>
public sealed class LeaderBoardWindowUIController : FrameworkBehaviour<ChampionsTournament>
{
    [Inject] private ChampionsTournament _championsTournament = null!;

    [Authored] private SceneObject _playButton = null!;

    /// <summary>In its place while the league is closed: says when it opens.</summary>
    [Authored] private SceneObject _inactivePlayButton = null!;
    [Authored] private SceneObject _supportButton = null!;

    protected override void OnStart()
    {
        var isRaceOver = SceneObject.GetComponent<TournamentActionWindow>() is { IsComplete: true };
        _supportButton.SetActive(_championsTournament.IsBanned && !isRaceOver);
        _playButton.SetActive(_championsTournament is { IsActive: true, IsBanned: false } || isRaceOver);
        _inactivePlayButton.SetActive(_championsTournament is { IsActive: false, IsBanned: false } && !isRaceOver);
    }
}
