using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class FinalBlastTests : LevelTest
{
    private int _blown;

    /// <summary>A single bonus is still on its way when nothing on the field is left to blow.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    public void EveryMoveThatIsLeftBecomesABonusThatGoesOff(int moves)
    {
        WinWith(moves);
        Host.StepUntil(() => IsWon is not null);
        Assert.True(IsWon);
        Assert.True(_blown >= moves, $"{_blown} bonuses went off");
    }

    [Fact]
    public void ATapSkipsTheRest()
    {
        WinWith(12);
        Host.StepUntil(() => Session.CurrentMoves.Value < 10);
        Host.Input.Tap(new Vector2(360, 600));
        Host.StepUntil(() => IsWon is not null, atMostSeconds: 5);
        Assert.True(IsWon);
        Assert.True(_blown < 10, $"{_blown} bonuses went off");
    }

    [Fact]
    public void WhoSkipsIsPaidAlsoForBonusesThatAreStillOnTheirWay()
    {
        WinWith(12);
        var module = Services.Resolve<IMatch3Module>();
        var session = module.LevelSession.Value!;
        (module.UseCollectCoinsForceActivationStatus, module.IsCollectCoinsForceActivated) = (true, true);
        Host.StepUntil(() => Session.CurrentMoves.Value < 10);
        var color = Services.Resolve<ICommonMatch3Config>().ResourcedColorChip;
        var coins = Slots.All.Count(slot => slot.Block is null && slot.Chip is ColorChip chip && chip.Color == color);
        var before = session.CollectedScoresByBomb;
        Services.Resolve<Match3SceneSubmodule>().InvokeFinalBlastSkip();
        Assert.Equal((int)((1.3f + 0.125f * coins) * 12), session.CollectedScoresByBomb - before);
    }

    private void WinWith(int moves)
    {
        Start("lawn", seed: 2);
        var scene = Services.Resolve<Match3SceneSubmodule>();
        scene.OnFinalBlastStart += _ => scene.OnInitializeExploder += (exploder, _) => _blown += exploder is BasePatternBombExploder ? 1 : 0;
        foreach (var goal in Session.GetGoals.Cast<ColorCollectionGoal>())
            goal.ForceComplete();
        Session.CurrentMoves.Value = moves + 1;
        var move = FindMoves()[0];
        Workbench.Levels.RandomPlayer.Move(move.From, move.To);
    }
}
