using Orvat.DeveVudodad.Merge;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>One shelf, large. What is new there counts as seen from now on.</summary>
public sealed class MergeCollectionListWindow : Component, IDataConsumer
{
    [Inject] private IMergeCollection _mergeCollection = null!;

    [Authored] private MergeShelfView _shelf = null!;

    private int _collectionId;

    public void SetData(IDataProvider? dataProvider) => _collectionId = dataProvider?.GetData<MergeDlgInfo>()?.CollectionId ?? 0;

    protected override void OnStart()
    {
        _shelf.Initialize(_collectionId);
        _mergeCollection.SetCardsSeenForCollection(_collectionId);
    }
}

/// <summary>A tap on a shelf brings it nearer.</summary>
public sealed class ShowShelfButton : MergeWindowButton
{
    [Authored] private MergeShelfView _shelf = null!;

    protected override object GetWindowData() => new MergeDlgInfo(_shelf.CollectionId);

    protected override void OnViewShow() => AnalyticsLogger.OpenCollectionsProgress(new MergeDlgInfo(_shelf.CollectionId));
}
