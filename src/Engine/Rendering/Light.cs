namespace Engine;

/// <summary>The values of a light. Nothing in a flat world is lit by itself: whoever draws something lit reads them.</summary>
public sealed class Light : Component
{
    [Authored]
    public Color Color { get; set; } = Color.White;

    [Authored]
    public float Intensity { get; set; } = 1;

    [Authored]
    public LightShadows Shadows { get; set; }

    [Authored]
    public float ShadowStrength { get; set; } = 1;
}
