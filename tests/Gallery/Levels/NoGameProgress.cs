using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Quests;

namespace Gallery.Levels;

internal sealed class NoGameProgress : IGameProgressData
{
    public bool IsPersistentTriggerTypeActivated(PersistentProgressTriggerType triggerType) => false;

    public void CompleteStage()
    {
    }
}
