namespace Engine;

/// <summary>How letters look: fill, outline and shadow. Lengths are shares of the font size.</summary>
public sealed class TextStyle : DataAsset
{
    public static readonly TextStyle Plain = new() { Id = "plain" };

    public FontWeight Weight { get; set; } = FontWeight.SemiBold;

    /// <summary>The fill at the letters' top; multiplied by the text's own colour.</summary>
    public Color Top { get; set; } = Color.White;

    public Color Bottom { get; set; } = Color.White;

    /// <summary>Makes strokes thicker than the typeface's boldest weight.</summary>
    public float Boldness { get; set; }

    public Color OutlineColor { get; set; } = Color.Black;

    public float OutlineWidth { get; set; }

    public Color ShadowColor { get; set; } = new(0, 0, 0, 0.4f);

    public Vector2 ShadowOffset { get; set; }

    /// <summary>How far the shadow's edge fades out; without offset and softness there is no shadow.</summary>
    public float ShadowSoftness { get; set; }

    public float LetterSpacing { get; set; }

    public bool HasShadow => ShadowOffset != Vector2.Zero || ShadowSoftness > 0;
}
