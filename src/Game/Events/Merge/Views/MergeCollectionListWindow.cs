using Orvat.DeveVudodad.Merge;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>One shelf, large. What is new there counts as seen from now on, and once a day a shelf says that it is nearly full.</summary>
public sealed class MergeCollectionListWindow : Component, IDataConsumer
{
    [Inject] private IMergeCollection _mergeCollection = null!;
    [Inject] private IMergeCollectionHint _mergeCollectionHint = null!;

    [Authored] private MergeShelfView _shelf = null!;
    [Authored] private TweenView _hint = null!;
    [Authored] private float _hintDelay = 0;

    private int _collectionId;

    public void SetData(IDataProvider? dataProvider) => _collectionId = dataProvider?.GetData<MergeDlgInfo>()?.CollectionId ?? 0;

    public int GetCollectionId() => _collectionId;

    /// <summary>For testers, who change what stands there.</summary>
    public void Refresh()
    {
        _shelf.Initialize(_collectionId);
        _mergeCollection.SetCardsSeenForCollection(_collectionId);
    }

    protected override void OnStart()
    {
        Refresh();
        if (!_mergeCollectionHint.NeedShowHint(_collectionId))
            return;
        _mergeCollectionHint.MarkHintShown();
        GameTimer.After(_hintDelay, _hint.Show, owner: this);
    }
}

/// <summary>A tap on a shelf brings it nearer.</summary>
public sealed class ShowShelfButton : MergeWindowButton
{
    [Inject] private IMergeCollection _collection = null!;

    [Authored] private MergeShelfView _shelf = null!;

    protected override object GetWindowData() => new MergeDlgInfo(_shelf.CollectionId);

    protected override void OnViewShow()
    {
        var shelf = new MergeDlgInfo(_shelf.CollectionId);
        if (_collection.IsCollectionCompleted(_shelf.CollectionId))
            AnalyticsLogger.OpenCollectionsCompleted(shelf);
        else
            AnalyticsLogger.OpenCollectionsProgress(shelf);
    }
}
