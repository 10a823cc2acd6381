/*
 * Builds a rope from level data: a mirror flag there turns its first layer view, while a carpet
 * has to wait until the rope is being destroyed.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A rope that ties a chip to its place.</summary>
public sealed class UskoRopeBlock : UskoBaseLayeredDestroyableColoredBlocker, ICarpetFillableContent
{
    private const string IS_MIRRORED_PARAMETER_NAME = "IsMirrored";

    public bool CanFillSlotWithCarpet => IsDestroying;

    public override void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        base.OnSetupByContentInfo(slot, info);
        var isMirrored = info.TryGetParameter(IS_MIRRORED_PARAMETER_NAME, out var mirrored) && mirrored.Bool;
        // Without layer views, or without a container on the first, the flag has no effect.
        if (StepChangeLayerViews is [{ Container: { } first }, ..])
            first.Transform.LocalRotation = new Vector3(0, isMirrored ? 180 : 0, 0);
    }
}
