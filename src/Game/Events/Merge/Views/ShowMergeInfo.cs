using Orvat.DeveVudodad.Merge;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>For whoever forgot how the market works.</summary>
public sealed class ShowMergeInfo : ShowViewButton
{
    [Inject] private IMergeAnalyticsLogger _analyticsLogger = null!;
    [Inject] private IMergeDragAndInput _mergeInput = null!;

    [Authored] private TabsSwitcher _tabsSwitcher = null!;

    protected override bool IsClickEnabled() => _mergeInput is { IsInputEnabled: true, IsAnyCardDragging: false };

    protected override void OnViewShow()
    {
        if (_tabsSwitcher.IsFieldOpen)
            _analyticsLogger.OpenMergeInfo();
        else
            _analyticsLogger.OpenCollectionInfo();
    }

    protected override void OnViewClose() => _analyticsLogger.BackToPrevDlgType();
}
