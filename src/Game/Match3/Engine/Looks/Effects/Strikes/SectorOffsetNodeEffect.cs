namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>One of several flights that spread like a fan.</summary>
public sealed class SectorOffsetNodeEffect : NodeEffect
{
    /// <summary>The outermost flights lie on the fan's edges.</summary>
    [Authored] private bool _isEffectPartsAllignSectorBounds = false;

    [Authored] private FloatRange _offsetSector = new(0);
    [Authored] private FloatRange _commonSectorAngleOffset = new(0);

    public FloatRange CommonSectorAngleOffset => _commonSectorAngleOffset;

    public void SetOffsetAngleByEffectPartNumber(int number, int multiEffectPartsCount, float commonSectorAngleOffset)
    {
        if (multiEffectPartsCount < 2)
        {
            Log.Error("#BoomerangMultiEffectPart#Unable to SetOffsetAngleByEffectPartNumber with multiEffectPartsCount < 1");
            return;
        }
        var sectorsCount = _isEffectPartsAllignSectorBounds ? multiEffectPartsCount - 1 : multiEffectPartsCount;
        var width = (_offsetSector.max - _offsetSector.min) / sectorsCount;
        var place = _isEffectPartsAllignSectorBounds ? number : number + 0.5f;
        var angle = offsetAngle.Lerp(Chance.NextFloat()) + _offsetSector.min + width * place + commonSectorAngleOffset;
        Offset = DirectionOf(angle) * Offset.Length();
    }
}
