using Orvat.DeveVudodad.GameProgress;

namespace Orvat.DeveVudodad.Quests;

/// <summary>How far the player has come.</summary>
public interface IGameProgressData
{
    bool IsPersistentTriggerTypeActivated(PersistentProgressTriggerType triggerType);

    /// <summary>A level is won.</summary>
    void CompleteStage();
}
