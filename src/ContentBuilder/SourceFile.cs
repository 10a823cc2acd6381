using System.Security.Cryptography;

namespace ContentBuilder;

/// <summary>A file below the content root: where it is, how errors name it, its asset id and a hash of what it holds.</summary>
internal sealed record SourceFile(string Path, string Name, string RelativePath, string Hash)
{
    public string Id { get; } = RelativePath[..^System.IO.Path.GetExtension(RelativePath).Length];

    /// <summary>The folder below the root, empty for the root itself.</summary>
    public string Folder { get; } = RelativePath.Contains('/') ? RelativePath[..RelativePath.LastIndexOf('/')] : "";

    public static SourceFile Read(string root, string path)
    {
        var relativePath = System.IO.Path.GetRelativePath(root, path).Replace('\\', '/');
        var name = $"{root.Replace('\\', '/').TrimEnd('/')}/{relativePath}";
        return new SourceFile(path, name, relativePath, Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(path)).AsSpan(0, 16)));
    }
}
