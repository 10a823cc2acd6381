namespace Engine;

/// <summary>A light that can be animated. Nothing in a flat world is lit by itself: see <see cref="LitSprite"/>.</summary>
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

public enum LightShadows
{
    None = 0,
    Hard = 1,
    Soft = 2,
}

/// <summary>Gives the picture beside it the colour of a light, and makes it as strong as that shines.</summary>
public sealed class LitSprite : Component
{
    private SpriteRenderer? _sprite;
    private Color _own;

    [Authored]
    public Light Light { get; set; } = null!;

    protected override void OnWake()
    {
        _sprite = GetComponent<SpriteRenderer>();
        _own = _sprite?.Color ?? default;
    }

    protected override void OnLateUpdate()
    {
        if (_sprite is null || Light.IsDestroyed)
            return;
        var (light, strength) = (Light.Color, Math.Max(0, Light.Intensity));
        _sprite.Color = new Color(_own.R * light.R, _own.G * light.G, _own.B * light.B, Math.Min(1, _own.A * light.A * strength));
    }
}
