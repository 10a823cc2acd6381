using System.Security.Cryptography;
using System.Text;
using System.Xml;
using System.Xml.Linq;

namespace ContentBuilder;

/// <summary>A part of the content that is built in one go, and again only when one of its files or the builder changed.</summary>
internal abstract class BuildJob(string name, IReadOnlyList<SourceFile> sources)
{
    private static readonly string BuilderVersion =
        $"{typeof(BuildJob).Module.ModuleVersionId} {typeof(Engine.ContentIndex).Module.ModuleVersionId}";

    public string Name { get; } = name;

    protected IReadOnlyList<SourceFile> Sources { get; } = sources;

    /// <summary>What the result depends on beside the files.</summary>
    protected virtual string Settings => "";

    /// <summary>Differs whenever the result may differ.</summary>
    public string Key()
    {
        var text = new StringBuilder(BuilderVersion).Append(Settings);
        foreach (var source in Sources)
            text.Append('\n').Append(source.RelativePath).Append(' ').Append(source.Hash);
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())).AsSpan(0, 16));
    }

    /// <summary>Writes files below the output folder and tells which assets they hold.</summary>
    public abstract IReadOnlyList<ContentEntry> Run(string output);

    protected static XElement ReadXml(SourceFile source)
    {
        try
        {
            return XDocument.Load(source.Path, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException exception)
        {
            throw Fault(source, exception.LineNumber, exception.Message);
        }
    }

    protected static ContentException Fault(SourceFile source, int line, string message) =>
        new([new ContentError(source.Name, line, message)]);
}
