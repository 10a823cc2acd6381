using Orvat.DeveVudodad.LiveOps;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="IMergeCollectionHint"/>
public sealed class MergeCollectionHint(ILiveOpsActionLauncher launcher, IMergeCollection collection) : IMergeCollectionHint
{
    private const int MIN_CARD_LEVEL = 6;

    public bool NeedShowHint(int collectionId) =>
        launcher.TryGetLaunchedLiveOpsAction<IMergeAction>(out _)
        && !collection.IsCollectionCompleted(collectionId)
        && collection.TryGetMaxCardLevelInCollection(collectionId, out var level) && level >= MIN_CARD_LEVEL
        && collection.HintLastShownTicks < Device.UtcNow.Date.Ticks;

    public void MarkHintShown() => collection.HintLastShownTicks = Device.UtcNow.Ticks;
}
