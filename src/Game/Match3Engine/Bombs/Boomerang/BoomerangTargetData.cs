/*
 * Describes one boomerang target and lets the flight code ask whether it is still worth pursuing.
 * The content checks apply only when IsTargetSlotContent is set, so a plain slot target answers
 * false to all three.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>What a boomerang flies to: a slot, or a content that it follows.</summary>
public readonly record struct BoomerangTargetData(
    Slot? TargetSlot, BaseSlotContent? TargetContent, bool IsTargetSlotContent, List<Int2>? explosionArea)
{
    /// <summary>The cells whose changes concern the target.</summary>
    public List<Int2> ExplosionArea => throw new NotImplementedException();

    public bool IsTargetContentTurnedOff => IsTargetSlotContent && TargetContent.OrNone() is ITurnOffAble { IsTurnedOn: false };

    public bool IsTargetContentDestroying => IsTargetSlotContent && TargetContent.OrNone()?.Destroyable is { IsDestroying: true };

    /// <summary>
    /// Missing content shows up here alone, since the two checks above need a live object to match.
    /// </summary>
    public bool IsTargetContentMissed => IsTargetSlotContent && !TargetContent.Exists();

    public Slot? GetResultTargetSlot() => throw new NotImplementedException();

    public bool HasExplosionAreaAnyOfPositions(List<Int2> positions) => positions.Exists(ExplosionArea.Contains);

    /// <summary>
    /// With area (1,1), (1,2) and positions (1,1), (2,2), both this and the method above return
    /// true; an empty list gives false for both.
    /// </summary>
    public bool IsAnyOfPositionsOutsideExplosionArea(List<Int2> positions)
    {
        var area = ExplosionArea;
        return positions.Exists(position => !area.Contains(position));
    }
}
