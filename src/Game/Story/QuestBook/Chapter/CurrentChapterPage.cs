/*
 * Fills the goal cards and the progress bar of the current chapter, and starts the goal whose card
 * is clicked. OnWake counts the quests, listens to the cards and sets the bar; OnStart then fills
 * the cards and begins the animations. A goal waiting to be shown as completed narrows the first
 * filling to its own quest, with the bar still at the earlier progress. ShowCompletion then
 * removes its card, moves the bar on and, if no open goal is left on the page, fills the cards
 * again. Without available quests, Show brings up the replacement view instead.
 */
using Engine.UI;
using Orvat.DeveVudodad.City;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.InputModule;
using Orvat.Framework.Localization;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>The chapter that is played, with a card for each goal that the player can play now.</summary>
/// <remarks>A goal that was completed without a level is shown once more, and makes way for those that came after it.</remarks>
public sealed class CurrentChapterPage : QuestAggregatorViewPage
{
    public const int MAX_PROGRESS_BAR_VALUE = 100;
    public const double CHAPTER_PROGRESS_MULTIPLIER = 100;

    [Inject] private QuestsModule _questsModule = null!;
    [Inject] private GoalAutocompletion _autocompletion = null!;
    [Inject] private ChaptersController _chaptersController = null!;
    [Inject] private ILocalization _localizationModule = null!;
    [Inject] private ICitySceneController _citySceneController = null!;
    [Inject] private IInput _input = null!;

    /// <summary>Takes the page's place when there is nothing to do.</summary>
    [Authored] private SceneObject _noMoreQuestsView = null!;
    /// <summary>
    /// Card i shows goal i of _goals, and the animation controller is given the same index.
    /// </summary>
    [Authored] private GoalCard[] _goalCards = [];
    [Authored] private GoalCardsAnimationController? _goalCardsAnimationController = null;
    [Authored] private Image? _chapterIcon = null;
    [Authored] private BaseProgressBar? _chapterProgressBar = null;
    [Authored] private Text? _chapterTitleText = null;
    [Authored] private Text? _chapterDescriptionText = null;
    [Authored] private Text? _chapterNumberText = null;

    /// <summary>A format with one place.</summary>
    [Authored, LocalizationKey] private string _chapterNuberLocalKey = "";
    [Authored] private bool _canShowCompletedGoals = false;

    /// <summary>All other goals have a button on their card instead of the picture.</summary>
    [Authored] private bool _isShowGoalImagesOnlyForSoGoals = false;

    /// <summary>
    /// May hold more goals than there are cards.
    /// </summary>
    private List<Goal> _goals = [];
    /// <summary>
    /// Counted once in OnWake. Show and OnStart rely on it, so quests that come later don't change
    /// which view appears.
    /// </summary>
    private int _activeQuestsAmount;
    /// <summary>
    /// What the bar shows now, and where its next run begins.
    /// </summary>
    private int _lastProgressbarProgress;

    /// <summary>
    /// Raised before the goal is started, with false as its second value.
    /// </summary>
    public event Action<QuestGoalPair, bool>? OnActiveGoalClick;

    /// <summary>
    /// Null on pages that don't show completed goals, which then list the playable ones straight
    /// away.
    /// </summary>
    private Goal? GoalToShowComplete => _canShowCompletedGoals ? _autocompletion.GoalToShowCompleteInAggregator : null;

    public override void Show(Action? onComplete = null)
    {
        if (_activeQuestsAmount > 0)
        {
            base.Show(onComplete);
            return;
        }
        _noMoreQuestsView.SetActive(true);
        // The caller gets its signal here too, or it would wait for a page that isn't shown.
        onComplete?.Invoke();
    }

    public override void Hide(Action? onComplete = null)
    {
        // Switched off whichever of the two was shown, so Hide needn't know.
        _noMoreQuestsView.SetActive(false);
        base.Hide(onComplete);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _activeQuestsAmount = _questsModule.AvailableQuests.Count;
        if (_activeQuestsAmount == 0)
            return;
        foreach (var card in _goalCards)
            card.OnCardClick += OnCardClick;
        ShowChapter();
        // With a completed goal waiting, the bar starts one goal back, so that its advance can be
        // seen later.
        _lastProgressbarProgress = GetProgressBarProgress(_autocompletion.GoalToShowCompleteInAggregator is null ? 0 : -1);
        _chapterProgressBar?.Init(MAX_PROGRESS_BAR_VALUE);
        // Set without a run, and after Init has given the bar its range.
        _chapterProgressBar?.ForceSetProgress(_lastProgressbarProgress);
    }

    protected override void OnStart()
    {
        if (_activeQuestsAmount == 0)
            return;
        // Must come before the waiting goal is cleared, since it reads that goal. Once cleared,
        // the next filling shows the goals that it opened.
        UpdateQuestGoals();
        // Pages that don't show completed goals leave it alone, so it stays for one that does.
        if (_canShowCompletedGoals)
            _autocompletion.GoalToShowCompleteInAggregator = null;
        BringStars().Forget();
        ShowCompletion().Forget();
    }

    protected override void OnDestroy()
    {
        StopListening();
        // Destroying the page switches input on, whoever had switched it off.
        _input?.EnableInput();
    }

    private void ShowChapter()
    {
        // Without view data the texts and the icon stay as they were authored.
        if (_chaptersController.CurrentChapterViewData is not { } viewData)
            return;
        if (_chapterTitleText is not null)
            _chapterTitleText.Value = _localizationModule.GetText(viewData.ChapterNameLocKey);
        if (_chapterDescriptionText is not null)
            _chapterDescriptionText.Value = _localizationModule.GetText(viewData.ChapterDescriptionLocKey);
        // The current chapter comes after the completed ones: with two completed it is number 3.
        if (_chapterNumberText is not null)
            _chapterNumberText.Value = string.Format(_localizationModule.GetText(_chapterNuberLocalKey), _chaptersController.CompletedChaptersIds.Count + 1);
        if (_chapterIcon is not null)
            _chapterIcon.Sprite = viewData.ChapterIcon;
    }

    /// <summary>
    /// Turns a share into whole points of the bar, with halves going to the even number: 0.125
    /// gives 12 and 0.375 gives 38. A modifier that leads below zero still gives 0.
    /// </summary>
    private int GetProgressBarProgress(int modifier) =>
        Math.Max(0, (int)Math.Round(_chaptersController.GetCleanChapterProgress(modifier) * CHAPTER_PROGRESS_MULTIPLIER, MidpointRounding.ToEven));

    private void UpdateQuestGoals()
    {
        _goals = GetGoalsToShowOnStart();
        // Those that have a card can be played all the same.
        if (_goals.Count > _goalCards.Length)
            Log.Error($"An amount of active goals is bigger, than an amount of goal cards {_goalCards.Length}");
        // Walks over the cards, not the goals: with two goals and three cards the third card is
        // switched off, and with five goals the last two get none.
        foreach (var (i, card) in _goalCards.Index())
        {
            if (i < _goals.Count)
            {
                // Picture and button exclude each other: the last value is the opposite of the two
                // before it.
                var hasImage = !_isShowGoalImagesOnlyForSoGoals || _goals[i].IsStoryObjectGoal;
                var data = new GoalCardInitializationData(_goals[i], hasImage, hasImage, !hasImage);
                // Several components on one card may take the data, and each gets the same.
                foreach (var consumer in card.SceneObject.GetComponents<IDataConsumer<GoalCardInitializationData>>())
                    consumer.SetData(data);
            }
            card.SceneObject.SetActive(i < _goals.Count);
        }
    }

    private List<Goal> GetGoalsToShowOnStart()
    {
        var completed = GoalToShowComplete;
        var goals = new List<Goal>();
        // The quest of this goal is over and may be missing from the available ones, so the loop
        // below can't be relied on to find the goal.
        if (completed is not null && _questsModule.IsGoalToShowCompleteInAggregatorInLastCompletedQuest)
            goals.Add(completed);
        foreach (var quest in _questsModule.AvailableQuests.Select(_questsModule.GetQuest).OfType<Quest>())
        {
            // While a completed goal is shown, other quests wait for the second filling.
            if (completed is not null && !quest.Goals.Contains(completed))
                continue;
            // Called even where its result isn't used, because it also marks the goals'
            // notifications as watched.
            var playable = GetPlayableGoals(quest, completed);
            // The way to a place stands for all that is to be done there.
            if (quest.IsStoryObjectQuest() && _citySceneController.IsCitySceneOpened())
                goals.Add(quest.Goals.First(goal => goal.IsStoryObjectGoal));
            else
                goals.AddRange(playable);
        }
        return goals;
    }

    private List<Goal> GetPlayableGoals(Quest quest, Goal? completed)
    {
        var goals = new List<Goal>();
        foreach (var goal in quest.Goals)
        {
            // The completed goal gets through although it is done; others must be open and
            // unlocked.
            if (goal != completed && (goal.IsCompleted || !quest.IsGoalUnlocked(goal)))
                continue;
            // Comes before the choice of cards, so goals that get no card here are marked too.
            if (!goal.GoalAggregatorViewData.DontCountInNotification)
                _questsModule.MarkGoalNotificationAsWatched(quest.Id, goal.Id);
            // What the completed goal has just opened is held back, so that it appears after that
            // goal's card has gone.
            if (goal is { IsStoryObjectGoal: false, QuestGiverInfo: not null } && !(completed is not null && IsOpenedBy(quest, goal, completed)))
                goals.Add(goal);
        }
        return goals;
    }

    /// <summary>
    /// Also true by a detour: if C requires B, and B is a branched goal that contains A, then
    /// completing A counts as opening C.
    /// </summary>
    private static bool IsOpenedBy(Quest quest, Goal goal, Goal completed) => goal.RequiredGoals.Any(required =>
        required == completed.Id
        || (quest.GetGoalWithId(required)?.QuestGoalCompletingCondition is PlayStoryObjectGoalsQuestGoal branched && branched.IsContainsGoalForComplete(completed.Id)));

    /// <summary>To goals that have won levels already, and want more.</summary>
    private async ValueTask BringStars()
    {
        // Nobody would see them fly while the book opens.
        await Wait.Until(() => SceneObject.GetComponentInParents<IViewStateHolder>() is not { State.CurrentValue: ViewState.Showing }, DestroyToken);
        // Leaves out empty cards, goals without a won level and completed goals.
        foreach (var (i, card) in _goalCards.Index())
            if (_goalCardsAnimationController is not null && card.SceneObject.IsActive && card.Goal is { CurrentStage: > 0, IsCompleted: false })
                _goalCardsAnimationController.GoalStarFlyAsync(i, DestroyToken).Forget();
    }

    private async Task ShowCompletion()
    {
        var progress = GetProgressBarProgress(0);
        var card = Array.FindIndex(_goalCards, card => card.Goal is { IsCompleted: true });
        // Both are needed: progress that the bar doesn't show yet, and a card of a completed goal
        // to take away.
        if (progress != _lastProgressbarProgress && card >= 0)
        {
            if (_goalCardsAnimationController is not null)
            {
                _goalCardsAnimationController.DisableGoalStarButton(card);
                // The bar waits until the card has gone, so the two are seen one after the other.
                await _goalCardsAnimationController.HideGoalAsync(card);
            }
            _chapterProgressBar?.SetProgress(progress, _lastProgressbarProgress, needUpdateTextWhileFilling: true);
            _lastProgressbarProgress = progress;
        }
        // One open goal is enough to keep the cards as they are. An empty list passes, and the
        // cards are filled again.
        if (!_goals.All(goal => goal.IsCompleted))
            return;
        UpdateQuestGoals();
        // There may be more goals than cards, and the animation must not count beyond the cards:
        // five goals on three cards give 3.
        _goalCardsAnimationController?.ShowGoalsAsync(Math.Min(_goals.Count, _goalCards.Length)).Forget();
    }

    private void OnCardClick(QuestGoalPair pair)
    {
        // The card of what is done is on its way out, and those that come behind it must still answer.
        if (_questsModule.GetQuest(pair.QuestId)?.GetGoalWithId(pair.GoalId) is not { IsCompleted: false } goal)
            return;
        OnActiveGoalClick?.Invoke(pair, false);
        // The cards of an ordinary click stop answering before the goal starts, those of a story
        // object goal only afterwards. Taking a handler off a second time does nothing, so the
        // later call serves both.
        if (!goal.IsStoryObjectGoal)
            StopListening();
        _questsModule.StartCityGoalWithId(pair);
        StopListening();
    }

    /// <summary>
    /// Also runs from OnDestroy for a page that never listened, where there is simply nothing to
    /// remove.
    /// </summary>
    private void StopListening()
    {
        foreach (var card in _goalCards)
            card.OnCardClick -= OnCardClick;
    }
}
