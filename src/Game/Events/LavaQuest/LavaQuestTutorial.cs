using Orvat.DeveVudodad.CutScenes;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;

/// <summary>Explains the event over its first run.</summary>
public interface ILavaQuestTutorial
{
    bool IsTutorialInProcess { get; }

    bool WasTutorialPlayedInCurrentMainWindow { get; }

    bool IsLavaQuestTutorialConditionCompleted();

    void NotifyMainWindowOpened();

    /// <summary>Counts as shown from its beginning.</summary>
    Task ShowLavaQuestTutorialAsync(CancellationToken cancellation);
}

/// <inheritdoc cref="ILavaQuestTutorial"/>
public sealed class LavaQuestTutorial(
    ISaveStateProvider saveStateProvider, IAssets assets, ICutScenes cutScenes, LavaQuestResources resources, ILiveOpsActionLauncher launcher) : ILavaQuestTutorial
{
    public bool IsTutorialInProcess { get; private set; }

    public bool WasTutorialPlayedInCurrentMainWindow { get; private set; }

    private ILiveOpsActionsSave Save => saveStateProvider.LiveOpsActionsSave;

    public bool IsLavaQuestTutorialConditionCompleted() =>
        !Save.WasLavaQuestTutorialShown && launcher.GetSortedByShowPriorityActions().Any(action => action is LavaQuestAction);

    public void NotifyMainWindowOpened() => WasTutorialPlayedInCurrentMainWindow = false;

    public async Task ShowLavaQuestTutorialAsync(CancellationToken cancellation)
    {
        Save.WasLavaQuestTutorialShown = true;
        var cutscene = new CutsceneDataStruct { Cutscene = assets.GetAsset(resources.TutorialCutscene), NeedLeaveHud = true };
        if (cutscene.IsEmpty)
        {
            Log.Exception(new InvalidOperationException("#LavaQuestTutorial# Can't start tutorial because cutscene data is null or empty"));
            return;
        }
        (WasTutorialPlayedInCurrentMainWindow, IsTutorialInProcess) = (true, true);
        try
        {
            await cutScenes.PlayCutscene(cutscene).WaitAsync(cancellation);
        }
        finally
        {
            IsTutorialInProcess = false;
        }
    }
}
