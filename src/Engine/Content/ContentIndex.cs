namespace Engine;

/// <summary>The table from asset id to file that the content builder wrote into a built folder.</summary>
public sealed class ContentIndex(string folder, IReadOnlyDictionary<string, ContentEntry> entries)
{
    public string Folder { get; } = folder;

    public IReadOnlyDictionary<string, ContentEntry> Entries { get; } = entries;

    public static ContentIndex Read(string folder) => throw new NotImplementedException();
}
