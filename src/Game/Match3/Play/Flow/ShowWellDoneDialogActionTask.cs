using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Praises the player until the window is closed.</summary>
public sealed class ShowWellDoneDialogActionTask : FrameworkActionTask<LevelSelectorsModule>
{
    [Inject] private LevelSelectorsModule _levelSelectors = null!;

    protected override void OnExecute() => _levelSelectors.ShowWellDoneDialogAsync(() => EndAction()).Forget();
}
