using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Offers the next level of the side character's quest.</summary>
public sealed class ShowSideCharacterQuestM3NextLevelStartViewActionTask : FrameworkActionTask<LevelSelectorsModule>
{
    [Inject] private LevelSelectorsModule _levelSelectors = null!;

    protected override void OnExecute() => _levelSelectors.ShowSideCharacterQuestM3NextLevelStartView(() => EndAction());
}
