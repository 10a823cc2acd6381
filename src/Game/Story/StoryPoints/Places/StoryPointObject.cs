using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.Quests;
using Orvat.Framework;
using Orvat.Framework.Scenes;
using R3;

namespace Orvat.DeveVudodad.StoryPoints.Impl;

/// <summary>
/// Something at a place of the story whose look depends on how far the story is. What a scene is about to tell still has its old look when the place
/// opens.
/// </summary>
public abstract class StoryPointObject : FrameworkBehaviour<StoryPointsModule>
{
    private static readonly StoryPointEventType[] ShowingChanges =
    [
        StoryPointEventType.QUEST_GOAL_COMPLETE_CUTSCENE_SHOW, StoryPointEventType.LAST_GOAL_COMPLETE_CUTSCENE_SHOW,
        StoryPointEventType.QUEST_COMPLETE_CUTSCENE_SHOW,
    ];

    private readonly ReactiveProperty<int> _currentStateId = new();

    [Inject] private StoryPointsModule _storyPointsModule = null!;
    [Inject] private StoryPointEventsModule _storyPointEvents = null!;
    [Inject] private ICutScenes _cutScenes = null!;
    [Inject] private IScenes _scenes = null!;
    [Inject] private IQuests _quests = null!;

    [Authored] private StoryObjectData _storyObjectData = new();

    private bool _isFollowing;

    public int StoryPointObjectId => _storyObjectData.ObjectId;

    public int StoryPointId => _storyObjectData.StoryPointId;

    public ReadOnlyReactiveProperty<int> CurrentStateId => _currentStateId;

    private bool IsChangeAboutToBeShown => _cutScenes.CurrentCutscene.CurrentValue is not null || Array.Exists(ShowingChanges, _storyPointEvents.IsEventTypeInQueue);

    /// <summary>How long the way into a state takes to see. False when it takes no time, or never ends.</summary>
    public virtual bool TryGetStateTransitionWaitDuration(int stateId, out float seconds)
    {
        seconds = 0;
        return false;
    }

    public void SetInitialState()
    {
        var waiting = _storyPointsModule.GetWaitingToUpdateObjectStateId(StoryPointId, StoryPointObjectId);
        var state = waiting >= 0 && IsChangeAboutToBeShown ? waiting : _storyPointsModule.GetObjectStateId(StoryPointId, StoryPointObjectId);
        ShowInitialVisualState(state);
        _currentStateId.Value = state;
    }

    /// <summary>Shows a state as a change before the player's eyes.</summary>
    protected abstract void ShowVisualState(int stateId);

    protected virtual void ShowInitialVisualState(int stateId) => ShowVisualState(stateId);

    protected override void OnStart() => Begin().Forget();

    protected override void OnDestroy()
    {
        if (!_isFollowing)
            return;
        _storyPointsModule.OnStoryObjectStateChanged -= OnStateChanged;
        _quests.OnQuestGoalAutoCompleted -= OnQuestGoalAutoCompleted;
        _storyPointsModule.RemoveObjectFromWaitingToUpdate(StoryPointId, StoryPointObjectId);
    }

    private async Task Begin()
    {
        await Wait.Until(() => _scenes.CurrentSceneData is not null, DestroyToken);
        SetInitialState();
        _isFollowing = true;
        _storyPointsModule.OnStoryObjectStateChanged += OnStateChanged;
        _quests.OnQuestGoalAutoCompleted += OnQuestGoalAutoCompleted;
    }

    private void OnStateChanged(int storyPointId, int objectId, int stateId)
    {
        if (storyPointId != StoryPointId || objectId != StoryPointObjectId || _quests.IsQuestCompletedByAutocomplete)
            return;
        ShowVisualState(stateId);
        _currentStateId.Value = stateId;
    }

    private void OnQuestGoalAutoCompleted(IQuest quest, int goalId, int stageBefore, bool isByTester) => SetInitialState();
}
