using System.Xml;

namespace Engine;

/// <summary>Content that is read straight from its source files: templates, scenes, data and texts need no building.</summary>
public static class SourceFolder
{
    public static ContentIndex Index(string folder)
    {
        var entries = new Dictionary<string, ContentEntry>();
        foreach (var path in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var file = Path.GetRelativePath(folder, path).Replace('\\', '/');
            var id = file[..^Path.GetExtension(file).Length];
            var (kind, details) = Describe(path);
            if (!entries.TryAdd(id, new ContentEntry(id, kind, file, file, details)))
                throw new InvalidOperationException($"'{id}' is both {entries[id].Source} and {file}");
        }
        return new ContentIndex(folder, entries);
    }

    /// <summary>What an XML file becomes, by its root element, and the name that a template gives its root; any other file is a text.</summary>
    public static (ContentKind Kind, string Details) Describe(string path)
    {
        if (Path.GetExtension(path) != ".xml")
            return (ContentKind.Text, "");
        try
        {
            using var file = File.OpenRead(path);
            using var reader = XmlReader.Create(file);
            reader.MoveToContent();
            return reader.LocalName switch
            {
                "Object" or "Rect" => (ContentKind.Template, reader.GetAttribute("name") ?? ""),
                "Scene" => (ContentKind.Scene, ""),
                _ => (ContentKind.Data, ""),
            };
        }
        catch (XmlException)
        {
            // The asset's reader reports the fault with its line.
            return (ContentKind.Data, "");
        }
    }
}
