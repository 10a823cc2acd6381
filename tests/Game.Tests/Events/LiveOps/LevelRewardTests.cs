using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tournaments.Impl;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.StarsChallege;

namespace Game.Tests.LiveOps;

public sealed class LevelRewardTests : GameTest
{
    private const int LevelsBeforeAHardOne = 39;

    /// <summary>Some events aren't known yet, one has little room left, and another pays more for a row of wins.</summary>
    [Fact]
    public void AHardLevelPaysWhatTheBubbleBeforeItPromises()
    {
        WaitForHome();
        StartAfterLevels(LevelsBeforeAHardOne);
        WaitForHome();
        var launcher = Services.Resolve<LiveOpsActionsLauncher>();
        launcher.LaunchedActions.ToList().ForEach(running => running.Finish());
        launcher.IsActionsForceShowBlocked = true;
        foreach (var id in (string[])["battle_pass", "merge_market", "archery_arena", "uskan_cup", "uskan_bingo", "juusko", "stars_challenge"])
            BeginEvent(id);
        var stars = Services.Resolve<IStarsChallenge>();
        stars.AddTokens(stars.Line.Max - 5);
        launcher.GetLaunchedLiveOpsAction<ArcheryArenaAction>()!.CurrentWinStreak = 2;
        OpenNextLevel();
        Host.Step(60);
        Press<LevelDialogController>("Difficulty");
        Host.Step(30);
        var promised = Scenes.Active.Find<LevelRewardBubbleHintComponent>()!.SceneObject.GetComponentsInChildren<LevelRewardHintObject>()
            .Select(reward => reward.SceneObject.Find("Amount")!.GetComponent<Text>()!.Value).ToList();
        PlayLevel();
        WaitForLevel();
        List<string> paid = ["20"];
        Services.Resolve<IMatch3Module>().OnAllTargetsIsReached += _ => paid.AddRange(launcher.GetSortedByShowPriorityActions()
            .Where(action => action is IActionWithLevelReward).OfType<IDoublableLevelReward>().Select(action => $"{action.LastLevelRewardAmount}").Where(amount => amount != "0"));
        WinLevel();
        Host.StepUntil(() => paid.Count > 1);
        // Crystals, parcels, points of arena and cup, and the last stars.
        Assert.Equal(["20", "16", "45", "15", "5"], promised);
        Assert.Equal(promised, paid);
    }
}
