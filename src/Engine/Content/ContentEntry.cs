namespace Engine;

/// <summary>
/// One built asset: where the game reads it and from which source file it came, for errors. The details are what its kind needs to know
/// beside the file: a sprite's place in its texture, a sound's length, the name of a template's root.
/// </summary>
public sealed record ContentEntry(string Id, ContentKind Kind, string File, string Source, string Details = "");
