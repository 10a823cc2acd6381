using Engine.Reactive;
using Orvat.DeveVudodad.GameProgress;
using R3;

namespace Orvat.DeveVudodad.Quests;

/// <summary>How far the player has come.</summary>
public interface IGameProgressData
{
    event Action OnStageCompleted;

    /// <summary>What completed goals have changed so far. Others may add to it and take away.</summary>
    ReactiveCollection<IProgressTrigger> ActivatedTriggers { get; }

    ReadOnlyReactiveProperty<int> PassedLevels { get; }

    /// <summary>Of the quests that were completed when the game was started.</summary>
    IReadOnlyList<IQuestGoalData> CompletedQuestsPlayLevelGoals { get; }

    /// <summary>Goals that levels were won for, with their number.</summary>
    IEnumerable<(IQuestGoalData Goal, int Progress)> CurrentAvailableQuestsPlayLevelGoals { get; }

    bool IsPersistentTriggerTypeActivated(PersistentProgressTriggerType triggerType);

    /// <summary>A level is won.</summary>
    void CompleteStage();
}
