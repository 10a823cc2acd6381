namespace Engine;

/// <summary>Finds the folders that the content builder wrote: beside an installed program, or in the artifacts of the project it was built in.</summary>
public static class BuiltContent
{
    public const string Game = "content";

    /// <summary>The gallery and whatever else only developers see.</summary>
    public const string Tests = "test-content";

    /// <summary>The built folder of that name; none if it was not built.</summary>
    public static ContentIndex? Find(string name) => FindFolder(name) is { } folder ? ContentIndex.Read(folder) : null;

    /// <summary>Only its path, which costs nothing.</summary>
    public static string? FindFolder(string name)
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            foreach (var candidate in (string[])[Path.Combine(folder.FullName, name), Path.Combine(folder.FullName, "artifacts", name)])
                if (File.Exists(Path.Combine(candidate, ContentIndex.FileName)))
                    return candidate;
        return null;
    }

    /// <summary>All built folders that there are.</summary>
    public static IReadOnlyList<ContentIndex> FindAll() => [.. new[] { Find(Game), Find(Tests) }.OfType<ContentIndex>()];
}
