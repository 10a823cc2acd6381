namespace Engine;

/// <summary>One built asset: where the game reads it and from which source file it came, for errors.</summary>
public sealed record ContentEntry(string Id, ContentKind Kind, string File, string Source);
