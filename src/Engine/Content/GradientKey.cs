/*
 * Pairs a place along a gradient with the colour reached there.
 */
namespace Engine;

public readonly record struct GradientKey(float At, Color Color);
