using Engine.Graphs;
using Orvat.DeveVudodad.CutScenes;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="IMergeTutorialService"/>
public sealed class MergeTutorialService(
    ICutScenes cutScenes, ISaveStateProvider saves, MergeResourcesProvider resources, IMergeAreaTriggerActivator area, IAssets assets, IMergeModel model)
    : IMergeTutorialService
{
    public bool IsTutorialInProcess { get; private set; }

    /// <summary>A lesson that the game's end broke off doesn't come again.</summary>
    public async Task ShowMergeTutorial(CancellationToken cancellation)
    {
        saves.LiveOpsActionsSave.WasMergeTutorialShown = true;
        area.ShowArea();
        IsTutorialInProcess = true;
        try
        {
            await Play(resources.TutorialCutscene, cancellation);
        }
        finally
        {
            IsTutorialInProcess = false;
        }
    }

    public void BeginAtTable()
    {
        saves.LiveOpsActionsSave.WasMergeTutorialShown = true;
        area.ShowArea();
        IsTutorialInProcess = true;
        model.OnCardsMerged += EndAtTable;
    }

    public void EndAtTable()
    {
        model.OnCardsMerged -= EndAtTable;
        IsTutorialInProcess = false;
    }

    public async Task ShowTrashTutorial(CancellationToken cancellation)
    {
        if (saves.LiveOpsActionsSave.WasTrashTutorialShown)
            return;
        saves.LiveOpsActionsSave.WasTrashTutorialShown = true;
        await Play(resources.TrashTutorialCutscene, cancellation);
    }

    private async Task Play(IAssetReference<Graph> lesson, CancellationToken cancellation)
    {
        if (assets.GetAsset(lesson) is { } cutScene)
            await cutScenes.PlayCutscene(new CutsceneDataStruct { Cutscene = cutScene, NeedLeaveHud = true }).WaitAsync(cancellation);
        else
            Log.Exception(new InvalidOperationException("#MergeTutorialService# Can't start tutorial because cutscene data is null or empty"));
    }
}
