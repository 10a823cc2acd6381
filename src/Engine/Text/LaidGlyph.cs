namespace Engine;

/// <summary>One character after layout: its face, its place on the line, its size and the colour that a tag gave it in place of the text's.</summary>
public record struct LaidGlyph(int Character, FontFace? Face, ushort Index, float X, float Advance, float Size, Color? Color);
