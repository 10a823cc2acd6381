using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>Shows where the islanders are who have stories and presents. Who finds them alone needs no lesson.</summary>
public sealed class SideCharacterTutorial(
    IAssets assets, ICutScenes cutScenes, ISaveStateProvider saveStateProvider, ISideCharacterQuestsUnlockCondition unlockCondition,
    SideCharacterQuestsResourcesProvider resources) : ISideCharacterTutorial, ILiveOpsTutorial
{
    public event Action<int>? OnTutorialStepComplete;

    public bool CanWait => true;

    public bool IsTutorialDue => !saveStateProvider.SideCharacterQuestsSave.WasTutorialShown && unlockCondition.IsSideQuestsUnlocked();

    public bool IsTutorialInProcess { get; private set; }

    public async Task ShowTutorial()
    {
        MarkAsShown();
        IsTutorialInProcess = true;
        try
        {
            await cutScenes.PlayCutscene(assets.GetAsset(resources.TutorConfig)!.TutorialCutscene);
        }
        finally
        {
            IsTutorialInProcess = false;
        }
    }

    public void InvokeTutorialStepComplete(int stepNumber) => OnTutorialStepComplete?.Invoke(stepNumber);

    /// <summary>From now on there are presents.</summary>
    public void MarkAsShown()
    {
        var save = saveStateProvider.SideCharacterQuestsSave;
        if (save.WasTutorialShown)
            return;
        save.TutorialLaunchDateTicks = Device.UtcNow.Ticks;
        save.WasTutorialShown = true;
    }
}

public sealed class SideCharacterQuestsTutorConfig : DataAsset
{
    [Authored] private CutsceneDataStruct _tutorialCutscene = new();

    public ICutsceneData TutorialCutscene => _tutorialCutscene;
}
