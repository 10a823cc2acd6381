using Gallery.Levels;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.LevelWindows;

public sealed class MovesOverTests : GameTest
{
    [Fact]
    public void WhoGivesUpHasLostTheLevel()
    {
        UseUpMoves();
        Press<UskoMovesOverWindow>("GiveUp");
        // The coins of the level would be lost, so the window asks once more.
        Host.Step(60);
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
