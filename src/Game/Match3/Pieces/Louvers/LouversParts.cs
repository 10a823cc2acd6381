using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A part's place in its line, as seen from the rail.</summary>
public enum LouversPartType
{
    LeftBorder = 0,
    RightBorder = 1,
    MiddlePart = 2,
}

/// <summary>How the parts of one type are shown.</summary>
public record struct LouversPartByType(LouversPartType Type, UskoLouversPieceView Part);

/// <summary>Where the parts of louvers lie that open from one side.</summary>
public record struct TypesOffsetsForSide(Side Side, Vector3 OffsetShadow, List<OffsetForType> OffsetsForTypes);

/// <summary>Where a part lies in its slot, and how far it is turned, in degrees.</summary>
public record struct OffsetForType(LouversPartType Type, float RotationAngle, Vector3 Offset);
