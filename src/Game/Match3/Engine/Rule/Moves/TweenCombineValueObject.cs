namespace Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

/// <summary>For chips that fly into a combination.</summary>
public sealed class TweenCombineValueObject : ChipWayValueObject;
