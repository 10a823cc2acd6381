using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Praises the player until the window is closed.</summary>
public sealed class ShowWellDoneDialogActionTask : FrameworkActionTask<LevelSelectorsModule>
{
    [Inject] private LevelSelectorsModule _levelSelectors = null!;

    protected override void OnExecute() => _levelSelectors.ShowWellDoneDialogAsync(() => EndAction()).Forget();
}

/// <summary>Lets the player try the lost level again or leave.</summary>
public sealed class ShowLevelFailActionTask : FrameworkActionTask<LevelSelectorsModule>
{
    [Inject] private LevelSelectorsModule _levelSelectors = null!;

    protected override void OnExecute() => _levelSelectors.ShowLevelFailWindow(Blackboard.FindFirst<ILevelSession>(), () => EndAction());
}

/// <summary>Offers the next level of the goal.</summary>
public sealed class ShowGoalM3NextLevelStartViewActionTask : FrameworkActionTask<LevelSelectorsModule>
{
    [Inject] private LevelSelectorsModule _levelSelectors = null!;

    protected override void OnExecute() => _levelSelectors.ShowGoalM3NextLevelStartView(() => EndAction());
}

/// <summary>Offers the next level of the side character's quest.</summary>
public sealed class ShowSideCharacterQuestM3NextLevelStartViewActionTask : FrameworkActionTask<LevelSelectorsModule>
{
    [Inject] private LevelSelectorsModule _levelSelectors = null!;

    protected override void OnExecute() => _levelSelectors.ShowSideCharacterQuestM3NextLevelStartView(() => EndAction());
}

/// <summary>Takes the player back to where the level was chosen.</summary>
public sealed class LoadSelectorSceneActionTask : FrameworkActionTask<LevelSelectorsModule>
{
    [Inject] private LevelSelectorsModule _levelSelectors = null!;

    protected override void OnExecute()
    {
        _levelSelectors.LoadSelectorScene();
        EndAction();
    }
}
