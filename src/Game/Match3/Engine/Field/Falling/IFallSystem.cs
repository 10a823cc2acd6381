using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Moves the chips of the field.</summary>
public interface IFallSystem
{
    /// <summary>One fixed step.</summary>
    void FallChips();

    void StopLanding(BaseChip chip);
}

/// <summary>Shows how far a content has come into view, or out of it.</summary>
public interface IAppearingSystem
{
    void StartAppearing(BaseSlotContent? content);

    void StartHiding(BaseSlotContent? content);

    void ApplyAppearing(BaseSlotContent? content, bool needRecalculateAppearingProgress);

    void ApplyHiding(BaseSlotContent? content);
}

/// <summary>The rules of gravity: which chip may leave its slot, and where it goes.</summary>
public interface IFallingTargetSlotProvider
{
    bool TryFall(Slot slot, bool hasVelocity);

    /// <summary>Moves the chip to a target found before.</summary>
    void TryFall(Slot? slot, bool canChipFall, Slot? targetSlot);

    bool CanChipFall(Slot slot, bool hasVelocity, [NotNullWhen(true)] out Slot? targetSlot, bool needSkipAsynchronousFallingChecks = false);

    Slot? GetFallBlockerSlotFromProperDirection(Slot? slot);

    bool IsAnyChipAbleToFallByGravity();

    bool IsAnyChipUnstable();

    bool IsSlotAvailableForFallingChip(Slot slot);

    /// <summary>The list is filled anew by the next call.</summary>
    List<Slot> GetOpenedForFallingSlots(bool needCheckChip, bool needCheckTemporaryBlockers, bool needIncludeImaginary);

    bool IsFallingInSlotPossible(Slot slot, bool needCheckChip, bool needCheckTemporaryBlockers);

    bool CanFallToSide(Slot fromSlot, Side toSide, [NotNullWhen(true)] out Slot? s);

    bool IsFallingInSlotBlockedByOverChipContent(Slot slot, bool needCheckReservedDamage);

    bool IsExistGeneratorAboveAtAnyDistance(Slot targetSlot);
}
