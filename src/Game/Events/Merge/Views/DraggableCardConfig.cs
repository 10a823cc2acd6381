using Engine.Animation;

namespace Orvat.HollinOfUsko.Merge;

/// <summary>How things feel in the hand. All of them share it.</summary>
public sealed class DraggableCardConfig : DataAsset
{
    /// <summary>Seconds in which the middle of a thing comes to where it is held.</summary>
    [Authored]
    public float SmoothTime { get; private set; } = 0.08f;

    /// <summary>How large a thing is while it is held.</summary>
    [Authored]
    public float HeldScale { get; private set; } = 1.18f;

    /// <summary>Seconds of the way back, and of that of a thing that makes room.</summary>
    [Authored]
    public float CreateFlyDuration { get; private set; } = 0.18f;

    /// <summary>Seconds from the hand to the cell below it.</summary>
    [Authored]
    public float AttachToParentDuration { get; private set; } = 0.07f;

    [Authored]
    public Ease CreateFlyEaseType { get; private set; } = Ease.OutQuad;
}
