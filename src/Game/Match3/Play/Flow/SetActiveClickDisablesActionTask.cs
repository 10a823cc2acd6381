using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Frees the elements of the HUD or blocks them, unless the player is about to use a booster.</summary>
public sealed class SetActiveClickDisablesActionTask : FrameworkActionTask<Match3SceneSubmodule>
{
    [Inject] private Match3SceneSubmodule _match3SceneSubmodule = null!;

    /// <summary>Whether they can be tapped.</summary>
    public bool IsActive { get; set; }

    protected override void OnExecute()
    {
        if (!_match3SceneSubmodule.IsBoosterSelected)
            _match3SceneSubmodule.InvokeSetActiveClickDisablers(IsActive);
        EndAction();
    }
}
