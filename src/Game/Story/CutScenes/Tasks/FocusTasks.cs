using Engine.Graphs;

namespace Orvat.DeveVudodad.CutScenes.Impl;

/// <summary>Decides whether a cut scene keeps touches to itself. Its graph stands on the player.</summary>
public sealed class CutsceneSetFocus : ActionTask
{
    public bool IsFocused { get; set; }

    /// <summary>Whether touches reach the scene all the same.</summary>
    public bool OuterTap { get; set; }

    protected override void OnExecute()
    {
        var player = RequireAgent<CutscenePlayer>();
        if (IsFocused)
            player.Focused(OuterTap);
        else
            player.Unfocused();
        EndAction();
    }
}
