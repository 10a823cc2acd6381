namespace Engine;

/// <summary>A point of a <see cref="Curve"/> with its slopes on both sides; an infinite slope keeps the value until the next key.</summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);
