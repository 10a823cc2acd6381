/*
 * Makes a curved flight one part of a group. The angle offset of a part is set from its number,
 * the count of parts and an angle for the whole group, which the caller passes in so that the
 * parts can share it.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>One of several flights that spread like a fan.</summary>
public sealed class SectorOffsetNodeEffect : NodeEffect
{
    [Authored] private bool _isEffectPartsAllignSectorBounds = false;
    [Authored] private FloatRange _offsetSector = new(0);
    [Authored] private FloatRange _commonSectorAngleOffset = new(0);

    public FloatRange CommonSectorAngleOffset => _commonSectorAngleOffset;

    public void SetOffsetAngleByEffectPartNumber(int number, int multiEffectPartsCount, float commonSectorAngleOffset) =>
        throw new NotImplementedException();
}
