/*
 * Links its parent slot to an exit slot, with an imaginary slot below the entry where chips
 * vanish. OpenExit and CloseExit steer the flow by the parent's blocked sides.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Lets chips that fall into its slot go on falling from another.</summary>
public class Teleport : BaseSlotModifier, INeedToBeSetup
{
    [Authored] public Transform? enterPoint = null;
    [Authored] public Transform? exitPoint = null;
    [Authored] public Transform? chipFallTarget = null;
    [Inject] private Slots _slots = null!;
    [Inject] private IAppearingSystem _appearingSystem = null!;
    [Authored] private SceneObject? _mask = null;

    public Slot? Exit { get; private set; }

    /// <summary>Below the entry, where chips disappear.</summary>
    public Slot? ImaginarySlot { get; private set; }

    /// <summary>
    /// A teleport without a parent slot yields null, which the comparison turns into false.
    /// </summary>
    public bool CanDropChip => ParentSlot?.CanGetChipFromGenerator() == true;

    public override void Initialize() => throw new NotImplementedException();

    public void OnSetupByContentInfo(Slot slot, SlotContentData info) => throw new NotImplementedException();

    public void OnSetup(Slot slot)
    {
    }

    /// <summary>
    /// Sides carry no owner, so this also lifts a bottom block set by someone else.
    /// </summary>
    public void OpenExit() => ParentSlot?.RemoveMovementBlockSide(Side.Bottom);

    /// <summary>
    /// Repeated calls add the side only once, so a single OpenExit undoes them all.
    /// </summary>
    public void CloseExit() => ParentSlot?.AddMovementBlockSide(Side.Bottom);

    public int GetAmountFreeSlotUnderPortalExit() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();

    protected virtual void TeleportChip(BaseChip chip, Slot target) => throw new NotImplementedException();
}
