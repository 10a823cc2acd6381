using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Purchases;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.HollinOfUsko.Saves;
using Orvat.HollinOfUsko.Settlement;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>Counts what avatars are earned with, and hands them out.</summary>
public sealed class AvatarsUnlocker : IDisposable
{
    private readonly UserProfileModule _profile;
    private readonly ISaveStateProvider _saveStateProvider;
    private readonly IMatch3Module _match3Module;
    private readonly IInAppPurchasesModule _purchases;
    private readonly QuestGoalsFailsChecker _failsChecker;
    private readonly IQuests _quests;
    private readonly ISettlement _settlement;
    private readonly ILiveOpsActionLauncher _liveOpsActionLauncher;

    public AvatarsUnlocker(
        UserProfileModule profile, ISaveStateProvider saveStateProvider, IMatch3Module match3Module, IInAppPurchasesModule purchases,
        QuestGoalsFailsChecker failsChecker, IQuests quests, ILevelsChart levelsChart, ISettlement settlement,
        ILiveOpsActionLauncher liveOpsActionLauncher)
    {
        _profile = profile;
        _saveStateProvider = saveStateProvider;
        _match3Module = match3Module;
        _purchases = purchases;
        _failsChecker = failsChecker;
        _quests = quests;
        _settlement = settlement;
        _liveOpsActionLauncher = liveOpsActionLauncher;
        // Whoever played before anybody counted.
        Save.CompletedLevelsIncludeAllTournaments = Math.Max(Save.CompletedLevelsIncludeAllTournaments, levelsChart.MainGameStage.CurrentValue - 1);
        UnlockAvatars(needCheckConditions: true);
        match3Module.OnAllTargetsIsReached += OnAllTargetsIsReached;
        match3Module.OnSessionWin += OnSessionWin;
        failsChecker.OnGoalCompleteOnFirstTry += OnGoalCompleteOnFirstTry;
        failsChecker.OnGoalComplete += OnGoalComplete;
        purchases.OnPurchase += OnPurchase;
        quests.OnQuestGoalAutoCompleted += OnQuestGoalAutoCompleted;
        settlement.OnSettlementLevelComplete += OnSettlementLevelComplete;
    }

    private IUserProfileSavePart Save => _saveStateProvider.UserProfileSave;

    public void Dispose()
    {
        _match3Module.OnAllTargetsIsReached -= OnAllTargetsIsReached;
        _match3Module.OnSessionWin -= OnSessionWin;
        _failsChecker.OnGoalCompleteOnFirstTry -= OnGoalCompleteOnFirstTry;
        _failsChecker.OnGoalComplete -= OnGoalComplete;
        _purchases.OnPurchase -= OnPurchase;
        _quests.OnQuestGoalAutoCompleted -= OnQuestGoalAutoCompleted;
        _settlement.OnSettlementLevelComplete -= OnSettlementLevelComplete;
    }

    /// <param name="needCheckConditions">False hands out all of them, for trying things out.</param>
    public void UnlockAvatars(bool needCheckConditions) => HandOut(condition => !needCheckConditions || IsEarned(condition));

    public void UnlockEarnedAvatars() => HandOutAndTell(IsEarned);

    private void HandOutAndTell(Predicate<AvatarUnlockCondition> isEarned)
    {
        if (HandOut(isEarned).MaxBy(avatar => avatar.Rarity) is { } rarest)
            _profile.Announce(rarest);
    }

    /// <returns>Those that are new.</returns>
    private List<AvatarData> HandOut(Predicate<AvatarUnlockCondition> isEarned)
    {
        var earned = Enum.GetValues<AvatarType>().SelectMany(_profile.GetAvatarsByType)
            .Where(avatar => !Save.IsAvatarUnlocked(avatar.AvatarId) && !Save.IsAvatarReadyForUnlock(avatar.AvatarId) && isEarned(avatar.Condition))
            .ToList();
        earned.ForEach(avatar => Save.AddAvatarReadyForUnlock(avatar.AvatarId));
        return earned;
    }

    private bool IsEarned(AvatarUnlockCondition condition) => condition.Type switch
    {
        AvatarUnlockConditionType.WinLevels => Save.CompletedLevelsIncludeAllTournaments >= condition.Value,
        AvatarUnlockConditionType.FirstTryWinLevels => Save.FirstTryWins >= condition.Value,
        AvatarUnlockConditionType.QuestComplete =>
            _quests.IsQuestCompleted((int)condition.QuestId) || _saveStateProvider.QuestState.IsGoalCompleted((int)condition.QuestId, condition.GoalId),
        AvatarUnlockConditionType.FirstTryGoals => Save.FirstTryGoals >= condition.Value,
        AvatarUnlockConditionType.ScoreInWeeklyTournaments => Save.CollectedUskanCupScore >= condition.Value,
        AvatarUnlockConditionType.WinsInWeeklyTournaments => Save.UskanCupsWins >= condition.Value,
        AvatarUnlockConditionType.ScoreInDailyTournaments => Save.CollectedDailyTournamentsScore >= condition.Value,
        AvatarUnlockConditionType.WinsInDailyTournaments => Save.DailyTournamentWins >= condition.Value,
        AvatarUnlockConditionType.FirstPurchase => _saveStateProvider.InAppSave.GetPurchasesLog().Any(purchase => IsBoughtWith(purchase.OrvatItemId, condition)),
        AvatarUnlockConditionType.FirstFinishTournament => condition.StringValue switch
        {
            "weekly_tournament" or "uskan_cup" => Save.WasUskanCupFinished,
            "daily_tournament" => Save.WasDailyTournamentFinished,
            _ => false,
        },
        AvatarUnlockConditionType.CompletedQuests => Save.CompletedGoals >= condition.Value,
        AvatarUnlockConditionType.SettlementLevel => _settlement.CurrentSettlementLevel >= condition.Value,
        AvatarUnlockConditionType.EventRewards => Save.WasEventCompleted(condition.StringValue),
        _ => _liveOpsActionLauncher.GetActionsOfType<IAvatarCondition>().Exists(action => action.IsEarned(condition)),
    };

    private static bool IsBoughtWith(string itemId, AvatarUnlockCondition condition) =>
        condition.StringValue == AvatarUnlockCondition.AnyPurchase || itemId.Contains(condition.StringValue);

    private void OnAllTargetsIsReached(ILevelSession session)
    {
        Save.CompletedLevelsIncludeAllTournaments++;
        if (_saveStateProvider.GameProgressSave.GetFailsCountByLevelName(session.LevelData.LevelId) == 0)
            Save.FirstTryWins++;
    }

    private void OnSessionWin(ILevelSession session) => UnlockEarnedAvatars();

    private void OnSettlementLevelComplete(int level) => UnlockEarnedAvatars();

    private void OnGoalCompleteOnFirstTry() => Save.FirstTryGoals++;

    private void OnGoalComplete()
    {
        Save.CompletedGoals++;
        UnlockEarnedAvatars();
    }

    /// <summary>The purchase is in the log only after everybody heard of it.</summary>
    private void OnPurchase(DefaultShopItemRuntimeData item, ITransaction[] transactions)
    {
        if (item is PurchaseItemRuntimeData purchase)
            HandOutAndTell(condition => condition.Type == AvatarUnlockConditionType.FirstPurchase && IsBoughtWith(purchase.OrvatItemId, condition));
    }

    private void OnQuestGoalAutoCompleted(IQuest quest, int goalId, int stageBefore, bool isCompletedByCheat)
    {
        if (!isCompletedByCheat || quest.GetGoals().FirstOrDefault(goal => goal.Id == goalId) is not { } goal)
            return;
        var levels = goal.NumberOfStages - stageBefore;
        Save.FirstTryWins += levels;
        Save.CompletedLevelsIncludeAllTournaments += levels;
        UnlockEarnedAvatars();
    }
}
