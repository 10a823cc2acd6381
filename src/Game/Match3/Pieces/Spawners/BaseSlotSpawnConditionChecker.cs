/*
 * Decides which slots may take a spread content. The base class tests the slot itself, then its
 * block, then its modifiers, and leaves it to the subclasses for grass and clouds to say what is
 * in the way.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

public abstract class BaseSlotSpawnConditionChecker : ISlotSpawnConditionChecker
{
    /// <summary>
    /// The check turns null down, so what is left holds no missing slot.
    /// </summary>
    public Slot[] SelectSpawnAllowedSlots(SpawnedData data, IEnumerable<Slot?> slots) => [.. slots.Where(slot => CheckConditionForSlot(slot, data))!];

    /// <summary>Where the content lies already it may come again, whatever else is there.</summary>
    public bool CheckConditionForSlot([NotNullWhen(true)] Slot? slot, SpawnedData data)
    {
        if (!slot.Exists() || !IsSlotFree(slot) || slot.Block is { } block && IsInTheWay(block, data))
            return false;
        // The first modifier that decides wins: an equal content before an obstacle allows the
        // slot, an obstacle before it refuses.
        foreach (var modifier in slot.Modifiers)
            if (data.SpawnedContent.EqualContent(modifier))
                return true;
            else if (IsInTheWay(modifier))
                return false;
        return true;
    }

    protected virtual bool IsSlotFree(Slot slot) => !slot.IsSpawnLocked && !slot.IsImaginary && !slot.IsUnderHiddenArea;

    protected abstract bool IsInTheWay(BaseBlock block, SpawnedData data);

    protected abstract bool IsInTheWay(BaseSlotModifier modifier);
}

/// <summary>Grass grows on the ground, below chips and what can be cleared away.</summary>
public sealed class GrassSpawnConditionChecker : BaseSlotSpawnConditionChecker
{
    /// <summary>
    /// A living block that can be destroyed stops grass only if it is itself a spawner of the same
    /// content.
    /// </summary>
    protected override bool IsInTheWay(BaseBlock block, SpawnedData data) =>
        block is { ContentLife: > 0, IsDestroying: false }
        && (block is not IDestroyable || block.GetComponent<SpawnerComponent>()?.SpawnedContent == data.SpawnedContent);

    /// <summary>
    /// A cover that is already marked for destruction no longer counts.
    /// </summary>
    protected override bool IsInTheWay(BaseSlotModifier modifier) =>
        modifier is ISlotCoverModifier { CanProvideGrass: false } and IDestroyable { IsMarkedForDestroy: false };
}

/// <summary>Clouds cover what can do without being seen.</summary>
public sealed class CloudSpawnConditionChecker : BaseSlotSpawnConditionChecker
{
    protected override bool IsSlotFree(Slot slot) => base.IsSlotFree(slot) && !slot.HasReservedHitFromRainbowBall();

    /// <summary>
    /// The "not" covers IDestroyable alone, so a living block over several slots keeps clouds out
    /// even if it can be destroyed.
    /// </summary>
    protected override bool IsInTheWay(BaseBlock block, SpawnedData data) =>
        block.ContentLife >= 1 && (block.IsPartOfMechanic || !block.CanGetDamageByHits || block is not IDestroyable or IMultiSlotMechanic);

    protected override bool IsInTheWay(BaseSlotModifier modifier) => modifier is IOverBlockContent && modifier.ContentLife >= 1;
}
