/*
 * Groups the falling queries and moves that callers reach through IFallingTargetSlotProvider, so
 * Match3Field and SlotGenerator depend on that interface and not on this class. The scene
 * submodule, the session info and the shared Slots come in through the constructor, and the class
 * declares no fields of its own.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>The usual gravity: straight ahead first, then aside.</summary>
public sealed class TouchAndFeelFallingTargetSlotProvider(
    BaseMatch3SceneSubmodule match3SceneSubmodule, IMatch3SessionInfoModule sessionInfoModule, Slots slots) : IFallingTargetSlotProvider
{
    public bool TryFall(Slot slot, bool hasVelocity) => throw new NotImplementedException();

    /// <summary>
    /// Takes the two results of CanChipFall as plain arguments. Both slots are nullable, so the
    /// null target that goes with a false answer can be passed on without a check.
    /// </summary>
    public void TryFall(Slot? slot, bool canChipFall, Slot? targetSlot) => throw new NotImplementedException();

    /// <summary>
    /// After a true result the compiler treats targetSlot as not null; after false it has to be
    /// checked before use.
    /// </summary>
    public bool CanChipFall(
        Slot slot, bool hasVelocity, [NotNullWhen(true)] out Slot? targetSlot, bool needSkipAsynchronousFallingChecks = false) =>
        throw new NotImplementedException();

    public Slot? GetFallBlockerSlotFromProperDirection(Slot? slot) => throw new NotImplementedException();

    public bool IsAnyChipAbleToFallByGravity() => throw new NotImplementedException();

    public bool IsAnyChipUnstable() => throw new NotImplementedException();

    public bool IsSlotAvailableForFallingChip(Slot slot) => throw new NotImplementedException();

    public List<Slot> GetOpenedForFallingSlots(bool needCheckChip, bool needCheckTemporaryBlockers, bool needIncludeImaginary) =>
        throw new NotImplementedException();

    public bool IsFallingInSlotPossible(Slot slot, bool needCheckChip, bool needCheckTemporaryBlockers) =>
        throw new NotImplementedException();

    /// <summary>
    /// Follows the same contract as CanChipFall, for a given side: s counts as not null just after
    /// true.
    /// </summary>
    public bool CanFallToSide(Slot fromSlot, Side toSide, [NotNullWhen(true)] out Slot? s) => throw new NotImplementedException();

    public bool IsFallingInSlotBlockedByOverChipContent(Slot slot, bool needCheckReservedDamage) => throw new NotImplementedException();

    public bool IsExistGeneratorAboveAtAnyDistance(Slot targetSlot) => throw new NotImplementedException();
}
