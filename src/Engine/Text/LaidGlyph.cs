namespace Engine;

/// <summary>One character after layout: its face, its place on the line, its size and the colour that a tag gave it in place of the text's.</summary>
public record struct LaidGlyph(int Character, FontFace? Face, ushort Index, float X, float Advance, float Size, Color? Color)
{
    /// <summary>Whether it is read from its right edge on.</summary>
    public bool IsTurned { get; init; }

    public readonly float Start => IsTurned ? X + Advance : X;

    public readonly float End => IsTurned ? X : X + Advance;
}
