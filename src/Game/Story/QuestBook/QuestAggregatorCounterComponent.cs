using Orvat.Framework;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Says on the quest book's button that there is a new goal in it, or a chapter that nobody has looked back on.</summary>
public sealed class QuestAggregatorCounterComponent : FrameworkBehaviour<QuestsModule>
{
    [Inject] private QuestsModule _questsModule = null!;
    [Inject] private ChaptersController _chaptersController = null!;

    [Authored] private NotificationsCounter _notificationsCounter = null!;

    protected override void OnStart()
    {
        _questsModule.OnUnwatchedGoalsCountChanged += UpdateCounter;
        _chaptersController.OnUnwatchedChaptersCountChanged += UpdateCounter;
        _notificationsCounter.Initialize();
        UpdateCounter();
    }

    protected override void OnDestroy()
    {
        _questsModule.OnUnwatchedGoalsCountChanged -= UpdateCounter;
        _chaptersController.OnUnwatchedChaptersCountChanged -= UpdateCounter;
    }

    private void UpdateCounter()
    {
        var news = _questsModule.GetUnwatchedGoalNotificationsCount() + _chaptersController.GetCompletedUnwatchedChaptersAmount();
        _notificationsCounter.UpdateView(news > 0 ? NotificationState.Important : NotificationState.Hide, news);
    }
}
