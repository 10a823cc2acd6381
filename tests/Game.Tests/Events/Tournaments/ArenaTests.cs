using Engine.UI;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tournaments.Impl;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.Saves;
using Workbench.Levels;

namespace Game.Tests.Tournaments;

/// <summary>The archery arena: a race in which a row of wins is worth more and more.</summary>
public sealed class ArenaTests : GameTest
{
    private static ArcheryArenaAction Arena => Services.Resolve<LiveOpsActionsLauncher>().GetLaunchedLiveOpsAction<ArcheryArenaAction>()!;

    [Fact]
    public void ARowOfWinsMultipliesThePointsUntilALevelIsLost()
    {
        WaitForHome();
        StartAfterLevels(34);
        WaitForHome();
        var launcher = Services.Resolve<LiveOpsActionsLauncher>();
        foreach (var race in launcher.GetActionsOfType<RaceAction>())
            race.Finish();
        launcher.LaunchAction(new()
        {
            ActionData = Services.Resolve<LiveOpsConfig>().LiveOpsActionsData.Single(action => action.ActionId == ArcheryArenaAction.ACTION_TYPE_STRING),
            StartDateTicks = Device.UtcNow.Ticks,
        });
        WaitForHome();
        Host.Step(60);

        // The first win lets the player in and leads them to the board, but begins no row.
        Win();
        Assert.True(Services.Resolve<ISaveStateProvider>().LiveOpsActionsSave.WasArcheryArenaTutorialShown);
        // The story would talk for long between these levels.
        Services.Resolve<ICutScenes>().IsAllCutScenesDisabled = true;
        var points = 0;
        Arena.OnScoreAdded += score => points = score;
        foreach (var multiplier in new[] { 1, 2, 3 })
        {
            Assert.Equal(multiplier, Arena.CurrentMultiplier);
            Win();
            Assert.Equal(Arena.GetLevelRewardAmountByComplexity(Services.Resolve<IMatch3Module>().LastStartedLevelData!.Complexity) * multiplier, points);
        }

        // Closing the game in the middle of a level loses it.
        PlayLevel();
        WaitForLevel();
        Assert.Equal("X5", Services.Resolve<ProgressLostAggregator>().UpdateAndGetProgressLostDates(ProgressLostStep.Step3).Single().Text);
        Host.StepUntil(RandomPlayer.TryMove, 30);
        Host.StepUntil(() => Services.Resolve<IMatch3Module>().LevelSession.CurrentValue is { Step: > 0 });
        CloseAndStartGame();
        WaitForHome();
        Assert.Equal((0, 1), (Arena.CurrentWinStreak, Arena.CurrentMultiplier));
    }

    private void Win()
    {
        PlayLevel();
        WinLevel();
        WaitFor<UskoWellDoneDialog>().OnPointerClick(new PointerEvent(0));
        WaitForHome();
        Host.Step(300);
    }
}
