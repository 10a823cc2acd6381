using Orvat.DeveVudodad.GameProgress;
using R3;

namespace Orvat.DeveVudodad.Quests;

/// <summary>How far the player has come.</summary>
public interface IGameProgressData
{
    event Action OnStageCompleted;

    ReadOnlyReactiveProperty<int> PassedLevels { get; }

    bool IsPersistentTriggerTypeActivated(PersistentProgressTriggerType triggerType);

    /// <summary>A level is won.</summary>
    void CompleteStage();
}
