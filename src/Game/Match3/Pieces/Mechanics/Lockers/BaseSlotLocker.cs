using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Keeps its slot from something for as long as the content lives.</summary>
public abstract class BaseSlotLocker : BaseModularMechanicLogic
{
    private Slot? _lockedSlot;

    protected abstract void Lock(Slot slot);

    protected abstract void Unlock(Slot slot);

    protected override void OnContentSetupFinished(Slot slot) => LockAnew(slot);

    protected override void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info) => LockAnew(slot);

    protected override void OnContentKillingStarted()
    {
        if (_lockedSlot is not null)
            Unlock(_lockedSlot);
        _lockedSlot = null;
    }

    private void LockAnew(Slot slot)
    {
        OnContentKillingStarted();
        _lockedSlot = slot;
        Lock(slot);
    }
}

/// <summary>The slot's chip takes no part in matches.</summary>
public sealed class SlotMatchLocker : BaseSlotLocker
{
    protected override void Lock(Slot slot) => slot.AddMatchLocker(this);

    protected override void Unlock(Slot slot) => slot.RemoveMatchLocker(this);
}

/// <summary>The slot's chip can't be swapped.</summary>
public sealed class SlotSwapLocker : BaseSlotLocker
{
    protected override void Lock(Slot slot) => slot.AddSwapLocker(this);

    protected override void Unlock(Slot slot) => slot.RemoveSwapLocker(this);
}

/// <summary>Ingredients are not collected in the slot.</summary>
public sealed class SlotIngredientResolveLocker : BaseSlotLocker
{
    protected override void Lock(Slot slot) => slot.AddIngredientResolveLocker(this);

    protected override void Unlock(Slot slot) => slot.RemoveIngredientResolveLocker(this);
}
