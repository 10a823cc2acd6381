namespace ContentBuilder;

/// <summary>A finished job and the assets it made.</summary>
internal sealed record BuiltJob(string Name, string Key, IReadOnlyList<ContentEntry> Entries);
