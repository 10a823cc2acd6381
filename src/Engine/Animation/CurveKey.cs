namespace Engine.Animation;

/// <summary>A point of a curve. An infinite slope makes the value jump.</summary>
public readonly record struct CurveKey(float Time, float Value, float InSlope = 0, float OutSlope = 0);
