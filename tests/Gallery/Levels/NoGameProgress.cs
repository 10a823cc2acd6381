/*
 * Reports a player who has passed no levels, and ignores completed stages.
 */
using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Quests;
using R3;

namespace Gallery.Levels;

internal sealed class NoGameProgress : IGameProgressData
{
    /// <summary>
    /// Never raised, so handlers are dropped and not stored.
    /// </summary>
    public event Action? OnStageCompleted { add { } remove { } }

    public ReadOnlyReactiveProperty<int> PassedLevels { get; } = new ReactiveProperty<int>(0);

    public bool IsPersistentTriggerTypeActivated(PersistentProgressTriggerType triggerType) => false;

    public void CompleteStage()
    {
    }
}
