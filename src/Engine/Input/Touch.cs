namespace Engine;

/// <summary>One finger in one frame, in pixels with y upwards from the lower left corner.</summary>
public readonly record struct Touch(int FingerId, Vector2 Position, TouchPhase Phase, TouchKind Kind = TouchKind.Direct);
