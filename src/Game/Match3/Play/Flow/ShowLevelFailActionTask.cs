using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets the player try the lost level again or leave.</summary>
public sealed class ShowLevelFailActionTask : FrameworkActionTask<LevelSelectorsModule>
{
    [Inject] private LevelSelectorsModule _levelSelectors = null!;

    protected override void OnExecute() => _levelSelectors.ShowLevelFailWindow(Blackboard.FindFirst<ILevelSession>(), () => EndAction());
}
