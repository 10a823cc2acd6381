/*
 * Once per update, switches three marker squares on or off to show what keeps chips out of the
 * watched slot: one for scattering, two for falling. Without an existing Slot the update stops
 * early and the squares keep their last state.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Marks what keeps chips out of a slot.</summary>
public sealed class SlotDebugView : Component
{
    [Inject] private ChipsScatterer _chipsScatterer = null!;
    [Inject] private IFallingTargetSlotProvider _fallingTargetSlotProvider = null!;
    [Authored] private SceneObject _sactteringBlockSquare = null!;
    [Authored] private SceneObject _fallingBlockSquare = null!;
    [Authored] private SceneObject _fallingImossibleSquare = null!;

    public Slot? Slot { get; set; }

    protected override void OnUpdate()
    {
        if (!Slot.Exists())
            return;
        var isBlocked = Slot.IsFallingInSlotBlockedPermanent;
        _sactteringBlockSquare.SetActive(_chipsScatterer.IsScatteringBlockedByBlockers(Slot), "chips are scattered here");
        _fallingBlockSquare.SetActive(isBlocked, "chips may fall here");
        // The permanent block takes precedence: when isBlocked is true, && stops before the
        // provider is asked, so the two falling squares are never switched on together.
        _fallingImossibleSquare.SetActive(
            !isBlocked && !_fallingTargetSlotProvider.IsFallingInSlotPossible(Slot, needCheckChip: false, needCheckTemporaryBlockers: true), "chips can fall here");
    }
}
