using Engine.Graphs;

namespace Orvat.HollinOfUsko.Nakama.Impl;

public enum TournamentMusicState
{
    LEADERBOARD = 0,
    M3 = 1,
    MUTE = 2,
}

/// <summary>Chooses the league's music. Where the league doesn't run its agent is gone, and nothing happens.</summary>
public sealed class TournamentMusicControllerActionTask : ActionTask
{
    public TournamentMusicState State { get; set; }

    protected override void OnExecute()
    {
        if (Agent.OrNone()?.GetComponent<TournamentMusicController>() is { } music)
        {
            Action change = State switch
            {
                TournamentMusicState.LEADERBOARD => music.PlayLeaderboardMusic,
                TournamentMusicState.M3 => music.PlayLevelMusic,
                _ => music.Mute,
            };
            change();
        }
        EndAction();
    }
}
