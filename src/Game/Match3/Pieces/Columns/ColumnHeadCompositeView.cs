using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A head that shows what it thinks of losing a piece of its line.</summary>
public sealed class ColumnHeadCompositeView : GenericCompositeSlotContentView<SlotContentSkeletalView>
{
    [Authored] private IEffect? _destroyingSegmentReactionEffect = null;

    public void PlayDestroyingSegmentReactionEffect() => MainView.PlayAnimationEffect(_destroyingSegmentReactionEffect);
}
