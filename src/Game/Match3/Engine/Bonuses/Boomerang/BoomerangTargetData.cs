/*
 * Describes one chosen target and answers questions about its present state. In slot mode the
 * target and its area stay as given; in follow mode they are worked out from the content at each
 * read, so answers can change as it moves or disappears. The three state checks are false in slot
 * mode.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>What a boomerang flies to: a slot, or a content that it follows.</summary>
public readonly struct BoomerangTargetData(Slot targetSlot, BaseSlotContent? targetContent, bool isTargetSlotContent, List<Int2> explosionArea)
{
    public Slot TargetSlot => targetSlot;

    public BaseSlotContent? TargetContent => targetContent;

    /// <summary>The boomerang follows the content.</summary>
    public bool IsTargetSlotContent => isTargetSlotContent;

    /// <summary>The cells whose changes concern the target.</summary>
    public List<Int2> ExplosionArea =>
        isTargetSlotContent && targetContent.OrNone()?.ParentSlot is { } slot ? [slot.position] : explosionArea;

    public bool IsTargetContentTurnedOff => isTargetSlotContent && targetContent.OrNone() is ITurnOffAble { IsTurnedOn: false };

    public bool IsTargetContentDestroying => isTargetSlotContent && targetContent.OrNone()?.Destroyable is { IsDestroying: true };

    public bool IsTargetContentMissed => isTargetSlotContent && !targetContent.Exists();

    /// <summary>
    /// In follow mode a content that has left its slot still leads to its last one, so the flight
    /// keeps a destination. The result can be null in both modes.
    /// </summary>
    public Slot? GetResultTargetSlot() =>
        isTargetSlotContent ? targetContent.OrNone()?.ParentSlot ?? targetContent?.LastSlot.OrNone() : targetSlot.OrNone();

    public bool HasExplosionAreaAnyOfPositions(List<Int2> positions) => positions.Exists(ExplosionArea.Contains);

    public bool IsAnyOfPositionsOutsideExplosionArea(List<Int2> positions)
    {
        // Read once, because in follow mode each read of the property may build a new list.
        var area = ExplosionArea;
        return positions.Exists(position => !area.Contains(position));
    }
}
