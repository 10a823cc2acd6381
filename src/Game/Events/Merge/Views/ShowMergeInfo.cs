using Orvat.DeveVudodad.Merge;
using Orvat.Framework;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>Opens a window over the market, where nothing is on its way.</summary>
public abstract class MergeWindowButton : ShowViewButton
{
    [Inject] private IMergeDragAndInput _mergeInput = null!;

    [Inject]
    protected IMergeAnalyticsLogger AnalyticsLogger { get; private set; } = null!;

    protected override bool IsClickEnabled() => _mergeInput is { IsInputEnabled: true, IsAnyCardDragging: false };

    protected override void OnViewClose() => AnalyticsLogger.BackToPrevDlgType();
}

/// <summary>For whoever forgot how the market works.</summary>
public sealed class ShowMergeInfo : MergeWindowButton
{
    [Authored] private TabsSwitcher _tabsSwitcher = null!;

    protected override object GetWindowData() => new MergeMenuSwipeData(_tabsSwitcher.IsFieldOpen ? MergeMenuSwipeData.Table : MergeMenuSwipeData.Shelves);

    protected override void OnViewShow()
    {
        if (_tabsSwitcher.IsFieldOpen)
            AnalyticsLogger.OpenMergeInfo();
        else
            AnalyticsLogger.OpenCollectionInfo();
    }
}

/// <summary>A tap on Barbara tells what she is there for.</summary>
public sealed class ShowTrashInfo : MergeWindowButton
{
    protected override object GetWindowData() => new MergeMenuSwipeData(MergeMenuSwipeData.Barbara);

    protected override void OnViewShow() => AnalyticsLogger.OpenInfoShredder();
}

/// <summary>The explanations, open at the page that was asked for.</summary>
public sealed class MergeSwipeMenu : SwipeMenuWindow, IDataConsumer
{
    public void SetData(IDataProvider? dataProvider) => StartPage = dataProvider?.GetData<MergeMenuSwipeData>()?.StartPage ?? StartPage;
}

public sealed record MergeMenuSwipeData(int StartPage)
{
    public const int Table = 0;
    public const int Shelves = 1;
    public const int Barbara = 2;
}
