using Gallery.Levels;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.LevelWindows;

public sealed class MovesOverTests : GameTest
{
    [Fact]
    public void WhoGivesUpHasLostTheLevel()
    {
        UseUpMoves();
        var session = Services.Resolve<IMatch3Module>().LevelSession.Value!;
        Press<UskoMovesOverWindow>("GiveUp");
        // Whoever has coins to lose is warned first.
        if (session.CollectedResourcesScores > 0)
            Press<UskoMovesOverWindow>("GiveUp");
        WaitFor<UskoLevelExitWindow>();
    }

    private void UseUpMoves()
    {
        Press<LevelDialogController>("Play");
        WaitForLevel();
        Session.CurrentMoves.Value = 1;
        Host.StepUntil(RandomPlayer.TryMove, 30);
    }
}
