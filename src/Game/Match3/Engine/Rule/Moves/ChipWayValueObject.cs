using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

/// <summary>How long a chip takes to its new place, and where that is.</summary>
public abstract class ChipWayValueObject : DurationValueObject
{
    [Authored] private ValueReference<Vector3> _to = null!;

    public Vector3 To
    {
        get => _to.Value;
        set => _to.Value = value;
    }
}

/// <summary>For chips that change places.</summary>
public sealed class TweenSwapValueObject : ChipWayValueObject;

/// <summary>For chips that fly into a combination.</summary>
public sealed class TweenCombineValueObject : ChipWayValueObject;

/// <summary>For chips that are charged: they stay where they are.</summary>
public sealed class TweenChargeChipValueObject : DurationValueObject;
