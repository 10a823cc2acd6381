namespace Engine;

/// <summary>The table from asset id to file that the content builder wrote into a built folder: one line an asset, tabs between its parts.</summary>
public sealed class ContentIndex(string folder, IReadOnlyDictionary<string, ContentEntry> entries)
{
    public const string FileName = "index.tsv";

    private ILookup<string, string>? _idsByFolder;

    public string Folder { get; } = folder;

    public IReadOnlyDictionary<string, ContentEntry> Entries { get; } = entries;

    public static ContentIndex Read(string folder)
    {
        var path = Path.Combine(folder, FileName);
        var entries = new Dictionary<string, ContentEntry>();
        var number = 0;
        Span<Range> parts = stackalloc Range[6];
        foreach (var line in File.ReadLines(path))
        {
            number++;
            if (line.AsSpan().Split(parts, '\t') != 5 || !Enum.TryParse<ContentKind>(line.AsSpan(parts[1]), out var kind))
                throw new ContentException([new ContentError(path, number, "this is no asset: build the content anew")]);
            var (id, file) = (line[parts[0]], line[parts[2]]);
            // Not all content was built on this computer.
            if (Path.IsPathRooted(file) || file.Contains("..", StringComparison.Ordinal))
                throw new ContentException([new ContentError(path, number, $"'{file}' lies elsewhere")]);
            entries[id] = new ContentEntry(id, kind, file, line[parts[3]], line[parts[4]]);
        }
        return new ContentIndex(folder, entries);
    }

    /// <summary>The ids of what lies right in a folder, which ends with a slash.</summary>
    public IEnumerable<string> FindInFolder(string folder) =>
        (_idsByFolder ??= Entries.Keys.ToLookup(static id => id[..(id.LastIndexOf('/') + 1)]))[folder];

    public void Write() => SafeFile.WriteAllLines(
        Path.Combine(Folder, FileName),
        Entries.Values.OrderBy(entry => entry.Id, StringComparer.Ordinal)
            .Select(entry => string.Join('\t', entry.Id, entry.Kind, entry.File, entry.Source, entry.Details)));
}
