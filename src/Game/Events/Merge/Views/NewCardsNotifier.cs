using Orvat.DeveVudodad.Merge;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>Counts what has come to the shelves and wasn't looked at yet.</summary>
public sealed class NewCardsNotifier : Component
{
    [Inject] private IMergeCollection _mergeCollection = null!;

    [Authored] private NotificationsCounter _notificationsCounter = null!;

    private int? _collectionId;

    /// <summary>Of one shelf.</summary>
    public void CountOnly(int collectionId)
    {
        _collectionId = collectionId;
        UpdateCounter();
    }

    protected override void OnWake() => _notificationsCounter.Initialize();

    protected override void OnEnable()
    {
        _mergeCollection.OnCollectionUpdate += UpdateCounter;
        UpdateCounter();
    }

    protected override void OnDisable() => _mergeCollection.OnCollectionUpdate -= UpdateCounter;

    private void UpdateCounter()
    {
        var count = _collectionId is { } id ? _mergeCollection.GetCardsNotSeenInCollection(id).Count() : _mergeCollection.NotSeenCardsInAllCollectionsCount;
        _notificationsCounter.UpdateView(count > 0 ? NotificationState.Default : NotificationState.Hide, count);
    }
}
