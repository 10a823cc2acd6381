namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>The tail that points in a direction, and the point of the bubble at which it stands.</summary>
public sealed class DirectionPivot
{
    public UniversalHintTailDirection Direction { get; set; }

    public SceneObject Tail { get; set; } = null!;

    public Vector2 Pivot { get; set; }
}
