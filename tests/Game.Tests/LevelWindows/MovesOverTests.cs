using Engine.UI;
using Gallery.Levels;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.LevelWindows;

public sealed class MovesOverTests : GameTest
{
    [Fact]
    public void WhoGivesUpHasLostTheLevel()
    {
        Press<LevelDialogController>("Play");
        UseUpMoves();
        var session = Services.Resolve<IMatch3Module>().LevelSession.Value!;
        Press<UskoMovesOverWindow>("GiveUp");
        // Whoever has coins to lose is warned first.
        if (session.CollectedResourcesScores > 0)
            Press<UskoMovesOverWindow>("GiveUp");
        WaitFor<UskoLevelExitWindow>();
    }

    [Fact]
    public void FurtherMovesAreSoldToThoseWhoCanPay()
    {
        var coins = Services.Resolve<ITokens>().GetTokenById((int)TokenId.Coin)!.Amount;
        var before = coins.CurrentValue;
        Press<LevelDialogController>("Play");
        UseUpMoves();
        Press<UskoMovesOverWindow>("Continue");
        Host.StepUntil(() => Session.CurrentMoves.Value > 0);
        Assert.Equal((before - 900, 5), (coins.CurrentValue, Session.CurrentMoves.Value));

        UseUpMoves();
        Assert.False(WaitFor<UskoMovesOverWindow>().SceneObject.Find("Content/Continue")!.RequireComponent<Button>().Interactable);
    }

    private void UseUpMoves()
    {
        WaitForLevel();
        Session.CurrentMoves.Value = 1;
        Host.StepUntil(RandomPlayer.TryMove, 30);
    }
}
