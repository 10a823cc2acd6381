namespace Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

/// <summary>For chips that change places.</summary>
public sealed class TweenSwapValueObject : ChipWayValueObject;
