namespace Engine;

/// <summary>A run of glyphs on one line; <see cref="Baseline"/> is counted down from the top of the text.</summary>
public record struct LaidLine(int First, int Count, float Width, float Baseline);
