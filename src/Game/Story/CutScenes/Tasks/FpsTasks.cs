using Orvat.Framework.Analytics.Impl;
using Orvat.Framework.Graphs;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.CutScenes.Tasks;

/// <summary>From here on counts how smoothly a part of the story runs, until <see cref="StopWatchAndLogFpsAction"/>.</summary>
public sealed class StartWatchFpsAction : FrameworkActionTask<ICutScenes>
{
    [Inject] private FpsDataProvider _fpsDataProvider = null!;

    protected override void OnExecute()
    {
        _fpsDataProvider.StartWatch();
        EndAction();
    }
}

/// <summary>Tells developers how smoothly it ran.</summary>
public sealed class StopWatchAndLogFpsAction : FrameworkActionTask<ICutScenes>
{
    [Inject] private FpsDataProvider _fpsDataProvider = null!;
    [Inject] private IScenes _scenesModule = null!;
    [Inject] private ICutScenes _cutsceneModule = null!;

    /// <summary>What the part is called.</summary>
    public string SegmentName { get; set; } = "";

    protected override void OnExecute()
    {
        if (_fpsDataProvider.FpsData is { } fps)
            Log.Info($"""
                Scene: {_scenesModule.CurrentSceneData?.SceneName}
                CutScene: {_cutsceneModule.CurrentCutscene.CurrentValue?.Name}
                Segment: {SegmentName}
                Fps data: [{fps.Fps50}, {fps.Fps10}, {fps.Fps1}, {fps.Fps01}]
                """);
        _fpsDataProvider.StopWatch();
        EndAction();
    }
}
