using Orvat.DeveVudodad.Characters;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.StoryPoints.Impl;
using Orvat.Framework;
using Orvat.HollinOfUsko.Nakama;
using R3;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Quests that want nothing of the player have their turn.</summary>
public sealed class CompleteAutoTestStoryPointEvent : IStoryPointEvent
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.COMPLETE_AUTO_QUEST;

    public IDataProvider GetDataProvider() => new DataProvider();
}

/// <summary>Completes the quests that want no more than what is done already, and shows the end of each.</summary>
public sealed class CompleteAutoQuestExecutor : FrameworkBehaviour<IQuests>, IStoryPointEventExecutor
{
    [Inject] private IQuests _quests = null!;
    [Inject] private ICutScenes _cutScenes = null!;
    [Inject] private IStoryPointEvents _storyPointEvents = null!;
    [Inject] private IChampionsTournament _championsTournament = null!;

    [Authored] private IQuestGiversDistributor _questGiversDistributor = null!;

    private bool _isAnyCompleted;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider) => IsCompleted = _isAnyCompleted = false;

    public void StartEvent() => CompleteNext();

    private void CompleteNext()
    {
        if (!IsDestroyed && _quests.TryCompleteAutoQuest(out var cutscene))
        {
            _isAnyCompleted = true;
            // Where no quest is left, the league begins.
            _championsTournament.SubscribeToMainGameStageUpdate();
            _cutScenes.StartCutscene(cutscene, CompleteNext);
            return;
        }
        // How the next quest begins belongs to this visit.
        if (!IsDestroyed && _isAnyCompleted)
        {
            _questGiversDistributor.AssignQuestGivers();
            _storyPointEvents.RunStoryPointEventsForcefully(false);
        }
        IsCompleted = true;
    }
}

public sealed class ActivateTriggerStoryPointEvent : IStoryPointEvent
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.ACTIVATE_TRIGGER;

    public IDataProvider GetDataProvider() => new DataProvider();
}

/// <summary>Lets happen in the world what was to wait until the player is there to see it, and has not been shown.</summary>
public sealed class ActivateWaitingTriggersStoryPointEventExecutor : FrameworkBehaviour<IQuests>, IStoryPointEventExecutor
{
    [Inject] private GameProgressData _gameProgressData = null!;
    [Inject] private ICharactersControlMechanism _characters = null!;
    [Inject] private StoryPointsModule _storyPoints = null!;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider) => IsCompleted = false;

    public void StartEvent()
    {
        _gameProgressData.ActivateWaitingTriggers();
        _characters.ActivateWaitingTriggers();
        _storyPoints.ForgetFormerStates();
        IsCompleted = true;
    }
}
