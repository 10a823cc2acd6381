/*
 * Registers itself with the scatterer when it is set up and withdraws when killed, passing the
 * same flag and itself both times so that the two calls match.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Keeps scattered chips out of its slot.</summary>
public sealed class ChipScatteringBlocker : BaseSlotModifier, INeedToBeSetup
{
    [Inject] private ChipsScatterer _chipsScatterer = null!;
    [Authored] private bool _isOnlyForUpSlotScatterers = false;

    public void OnSetupByContentInfo(Slot slot, SlotContentData info) => OnSetup(slot);

    public void OnSetup(Slot slot) => _chipsScatterer.BlockScatteringToSlot(slot, _isOnlyForUpSlotScatterers, this);

    protected override void OnKill()
    {
        // Without a parent slot there is nothing to name to the scatterer.
        if (ParentSlot is { } slot)
            _chipsScatterer.UnblockScatteringToSlot(slot, _isOnlyForUpSlotScatterers, this);
        base.OnKill();
    }
}
