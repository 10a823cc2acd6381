/*
 * Holds the count of passed levels, which the rest of the road follows. It starts from the saved
 * stage, and CompleteStage raises it by one; RoadLevelsChart then writes the new stage back to the
 * save.
 */
using Engine.Reactive;
using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Quests;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.HollinOfUsko.LevelsRoad.Impl;

/// <summary>Counts the levels passed on the road.</summary>
public sealed class RoadProgress(ISaveStateProvider saveStateProvider) : IGameProgressData
{
    /// <summary>
    /// The saved stage is one above the count; a stage of 0 gives 0, not -1.
    /// </summary>
    private readonly ReactiveProperty<int> _passedLevels = new(Math.Max(0, saveStateProvider.GameProgressSave.CurrentGameStage - 1));

    public event Action? OnStageCompleted;

    public ReactiveCollection<IProgressTrigger> ActivatedTriggers { get; } = [];

    public ReadOnlyReactiveProperty<int> PassedLevels => _passedLevels;

    /// <summary>Nobody loses lives on the road, where none can be bought.</summary>
    public bool IsPersistentTriggerTypeActivated(PersistentProgressTriggerType triggerType) =>
        triggerType != PersistentProgressTriggerType.StartBurnLife;

    public void CompleteStage()
    {
        // Handlers run before the count grows and still see the old one.
        OnStageCompleted?.Invoke();
        _passedLevels.Value++;
    }
}
