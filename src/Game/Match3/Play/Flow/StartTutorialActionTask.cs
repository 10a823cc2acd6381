using Engine.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lasts until what is new in the level has been taught. Acts on the executor; without one it ends at once.</summary>
public sealed class StartTutorialActionTask : ActionTask
{
    protected override void OnExecute()
    {
        if (Agent?.GetComponent<Match3CutSceneExecutorByGameStage>() is { } executor)
            executor.StartTutorial(() => EndAction());
        else
            EndAction();
    }
}
