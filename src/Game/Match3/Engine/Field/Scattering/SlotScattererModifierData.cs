using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>One reason to favour a slot. Each counts by itself, so it is a class.</summary>
public sealed class SlotScattererModifierData(Slot slot, bool isOnlyForUpSlotScatterers)
{
    public Slot Slot => slot;

    public bool IsOnlyForUpSlotScatterers => isOnlyForUpSlotScatterers;
}
