namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

public sealed class CurrentChapterTab : QuestAggregatorTab
{
    [Inject] private QuestsModule _questsModule = null!;

    protected override bool NeedShowNotification() => _questsModule.GetUnwatchedGoalNotificationsCount() != 0;

    protected override void SetInitNotificationState()
    {
        base.SetInitNotificationState();
        _questsModule.OnUnwatchedGoalsCountChanged += HideNotificationWithDelayIfNeed;
    }

    protected override void OnDestroy() => _questsModule.OnUnwatchedGoalsCountChanged -= HideNotificationWithDelayIfNeed;
}

/// <summary>There is nothing behind it before the first chapter is completed.</summary>
public sealed class ChapterQuestAggregatorTab : QuestAggregatorTab
{
    [Inject] private ChaptersController _chaptersController = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _chaptersController.OnUnwatchedChaptersCountChanged += HideNotificationWithDelayIfNeed;
    }

    protected override void InitLockedState() => IsLocked = _chaptersController.CompletedChaptersIds.Count == 0;

    protected override bool NeedShowNotification() => _chaptersController.GetCompletedUnwatchedChaptersAmount() != 0;

    protected override void OnDestroy() => _chaptersController.OnUnwatchedChaptersCountChanged -= HideNotificationWithDelayIfNeed;
}

public sealed class CharactersQuestAggregatorTab : QuestAggregatorTab
{
    [Inject] private CharactersFactsController _charactersFactsController = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _charactersFactsController.OnNewFactsCountChanged += HideNotificationWithDelayIfNeed;
    }

    protected override bool NeedShowNotification() => _charactersFactsController.IsNewFactsExist();

    protected override void OnDestroy() => _charactersFactsController.OnNewFactsCountChanged -= HideNotificationWithDelayIfNeed;
}
