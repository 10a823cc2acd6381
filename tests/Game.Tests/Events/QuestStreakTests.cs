using Engine.UI;
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.DeveVudodad.QuestsStreak.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Game.Tests.Events;

public sealed class QuestStreakTests : GameTest
{
    private const int LevelsBefore = 13;

    /// <summary>Comes from nowhere else in these tests.</summary>
    private const int Gift = (int)TokenId.Shuffler;

    private static int Gifts => Services.Resolve<ITokens>().GetTokenById(Gift)!.Amount.CurrentValue;

    private static IQuestStreakSave Save => Services.Resolve<ISaveStateProvider>().QuestStreakSave;

    [Fact]
    public void AGoalWithoutALostLevelBringsItsGift()
    {
        WaitForHome();
        StartAfterLevels(LevelsBefore);
        WaitForHome();
        var goal = Promise();
        var before = Gifts;
        CompleteByPlay(goal);
        Assert.Equal(before + 1, Gifts);
    }

    [Fact]
    public void ALostLevelTakesTheGiftAway()
    {
        WaitForHome();
        StartAfterLevels(LevelsBefore);
        WaitForHome();
        var goal = Promise();
        PlayLevel();
        LoseLevel();
        WaitFor<UskoLevelExitWindow>();
        Save.GetRewardForGoalId(goal.Id, out var fails);
        Assert.Equal(1, fails);
        var before = Gifts;
        CompleteByPlay(goal);
        Assert.Equal(before, Gifts);
    }

    /// <summary>There the last level completes two goals at once.</summary>
    [Fact]
    public void TheLastGoalAtAPlaceOfItsOwnPaysOnce()
    {
        WaitForHome();
        StartAfterLevels(LevelsBefore);
        WaitForHome();
        var quests = Services.Resolve<IQuests>();
        while (!IsLastGoal(quests.GetFirstOrDefaultAvailableQuest()!))
            FindGoal().QuestGoalCompletingCondition!.ForceIncreaseStage();
        var last = Promise();
        var before = Gifts;
        CompleteByPlay(last);
        Assert.True(quests.IsQuestCompleted((int)QuestId.Ch04Q01));
        Assert.Equal(before + 1, Gifts);

        static bool IsLastGoal(IQuest quest) => quest.Id == (int)QuestId.Ch04Q01 && quest.GetGoals().Count(goal => goal is { IsStoryObjectGoal: false, IsCompleted: false }) == 1;
    }

    [Fact]
    public void WhoHurriesTheCelebrationStillSeesTheGiftArrive()
    {
        WaitForHome();
        StartAfterLevels(LevelsBefore);
        WaitForHome();
        PlayLevel();
        WinLevel();
        var panel = WaitFor<LevelCompletePanel>();
        panel.OnPointerClick(new PointerEvent(0));
        var gifts = panel.SceneObject.Find("Streak/Gift")!.Children;
        // The one that was shown makes way for the one that flies.
        Host.StepUntil(() => gifts.Count == 2 && gifts.All(gift => !gift.IsActiveSelf), atMostSeconds: 1.2f);
        Assert.Equal(ViewState.Visible, panel.GetComponent<IInitializableView>()!.State.CurrentValue);
    }

    private static IGoal FindGoal() => Services.Resolve<IQuests>().GetFirstOrDefaultAvailableQuest()!.GetAvailableGoals().First(goal => !goal.IsStoryObjectGoal);

    private static IGoal Promise()
    {
        var goal = FindGoal();
        Assert.NotNull(Save.GetRewardForGoalId(goal.Id, out _));
        Save.SetRewardForGoalId(goal.Id, new TokenAmountById(Gift, 1));
        return goal;
    }

    /// <summary>As if its levels were won one after the other.</summary>
    private static void CompleteByPlay(IGoal goal)
    {
        Services.Resolve<ILevelSelectors>().CurrentSelectedLevelGoal.Value = goal;
        while (!goal.IsCompleted)
            goal.QuestGoalCompletingCondition!.ForceIncreaseStage();
    }
}
