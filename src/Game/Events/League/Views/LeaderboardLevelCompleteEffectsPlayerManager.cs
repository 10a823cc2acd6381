using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Nakama.Impl;

/// <summary>How the league's board was opened.</summary>
public readonly record struct TournamentWindowMetaData(string OpenedFrom, bool IsOpenedFromLevelComplete);

/// <summary>Has that done when the board opens after a won level.</summary>
public sealed class LeaderboardLevelCompleteEffectsPlayerManager : Component, IDataConsumer
{
    [Authored] private LeaderboardController _leaderboard = null!;

    private bool _isOpenedFromLevelComplete;

    public void SetData(IDataProvider? dataProvider) =>
        _isOpenedFromLevelComplete = dataProvider?.GetData<TournamentWindowMetaData>().IsOpenedFromLevelComplete == true;

    protected override void OnStart()
    {
        if (_isOpenedFromLevelComplete)
            Play().Forget();
    }

    private async Task Play()
    {
        var view = SceneObject.RequireComponent<IInitializableView>();
        await Wait.Until(() => view.State.CurrentValue == ViewState.Visible && !_leaderboard.IsBoardEmpty, DestroyToken);
        _leaderboard.SceneObject.GetComponentInChildren<LeaderboardLevelCompleteEffectsPlayer>()?.PlayEffects();
    }
}
