using Engine.Reactive;
using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Quests;
using R3;

namespace Tests.Context.Scripts;

/// <summary>Of a player who has not begun yet.</summary>
public sealed class MockGameProgressData : IGameProgressData
{
    public event Action? OnStageCompleted { add { } remove { } }

    public ReactiveCollection<IProgressTrigger> ActivatedTriggers { get; } = [];

    public IReadOnlyList<IQuestGoalData> CompletedQuestsPlayLevelGoals => [];

    public IEnumerable<(IQuestGoalData Goal, int Progress)> CurrentAvailableQuestsPlayLevelGoals => [];

    public ReadOnlyReactiveProperty<int> PassedLevels { get; } = new ReactiveProperty<int>(0);

    public bool IsPersistentTriggerTypeActivated(PersistentProgressTriggerType triggerType) => false;

    public void CompleteStage()
    {
    }
}
