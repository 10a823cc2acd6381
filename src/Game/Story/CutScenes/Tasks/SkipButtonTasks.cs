using Orvat.Framework.Graphs;

namespace Orvat.DeveVudodad.SkipButton.Impl;

/// <summary>Takes the button away before the end of a cut scene, or while the player has something to do in it.</summary>
public sealed class HideSkipCutseneButtonActionTask : FrameworkActionTask<SkipCutsceneModule>
{
    [Inject] private SkipCutsceneModule _skipCutsceneModule = null!;

    protected override void OnExecute()
    {
        _skipCutsceneModule.HideSkipButton(true);
        EndAction();
    }
}

/// <summary>Brings the button back where a cut scene goes on after that.</summary>
public sealed class ShowSkipCutsceneButtonActionTask : FrameworkActionTask<SkipCutsceneModule>
{
    [Inject] private SkipCutsceneModule _skipCutsceneModule = null!;

    protected override void OnExecute()
    {
        _skipCutsceneModule.ShowSkipButton();
        EndAction();
    }
}
