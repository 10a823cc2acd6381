using Orvat.DeveVudodad.Match3;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Shows only how hard the won level was.</summary>
public sealed class LevelCompletePanelBP : FrameworkBehaviour<IMatch3Module>
{
    [Inject] private IMatch3Module _match3Module = null!;

    [Authored] private LevelSummary _summary = null!;

    protected override void OnStart() => _summary.Show(_match3Module.CurrentLevelAsset, null);
}
