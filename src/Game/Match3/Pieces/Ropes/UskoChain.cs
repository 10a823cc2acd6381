/*
 * Sets up a chain that can hold a chip and has two mirrored looks. Set-up reads the look from the
 * level data, mirrors the skeletal layers before the base runs, and afterwards swaps in the
 * mirrored destroying effect if needed.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A chain across a chip, which runs down to the right or to the left.</summary>
public sealed class UskoChain : UskoBaseLayeredDestroyableColoredBlocker, IVariableSlotContentView, ICarpetFillableContent
{
    [Authored] private IEffect? _mirroredDestroingEffect = null;

    /// <summary>
    /// The names are what GetAvailableVariants offers, and the numbers are compared with the level
    /// data, so changing either changes what existing levels mean.
    /// </summary>
    public enum ViewVariants
    {
        right = 0,
        left = 1,
    }

    public override bool CanBeFilledWithGravity => false;

    public override bool CanItContainChip => true;

    public bool CanFillSlotWithCarpet => IsDestroying;

    public IReadOnlyList<string> GetAvailableVariants() => EnumConverter<ViewVariants>.GetNames();

    public override void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        // Only the value 1 mirrors the chain; any other number runs to the right.
        var isMirrored = info[LevelItemAttributes.VIEW_VARIANT].Int == (int)ViewVariants.left;
        // The same chain may have run the other way before.
        foreach (var view in StepChangeLayerViews.OfType<StepSkeletalMultiLayerView>())
            view.AnimationContainer.Animation.MirrorX(isMirrored);
        base.OnSetupByContentInfo(slot, info);
        if (isMirrored)
            OverrideDestroyingEffect(_mirroredDestroingEffect);
    }

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        yield return PlayLayerGlitting();
        // Called only once the layer's animation has run to its end.
        onComplete?.Invoke();
    }
}
