/*
 * Runs the job for a single source file by choosing one way to turn it into content. The choices
 * are tried in order of file ending and content, and the first that fits returns its one entry; a
 * file that fits none is copied under its relative path.
 */
using ContentBuilder.Messages;
using ContentBuilder.Pictures;
using ContentBuilder.Sounds;

namespace ContentBuilder;

/// <summary>One file by itself: a described sound is rendered, a film shot, a message packed, anything else is taken as it stands.</summary>
internal sealed class FileJob(SourceFile source) : BuildJob(source.RelativePath, [source])
{
    public override IReadOnlyList<ContentEntry> Run(string output)
    {
        var source = Sources[0];
        // `is var root` matches whatever it is given and only names the parsed root, so a plain
        // .xml file is parsed too before it falls through to the copy.
        if (source.RelativePath.EndsWith(".xml", StringComparison.Ordinal) && ReadXml(source) is var root && SoundFile.IsMeant(root))
            return [SoundFile.Render(source, root, output)];
        if (source.RelativePath.EndsWith(FilmFile.Ending, StringComparison.Ordinal))
            return [FilmFile.Shoot(source, ReadXml(source), output)];
        if (source.RelativePath.EndsWith(".json", StringComparison.Ordinal) && File.ReadAllText(source.Path) is var text && MessageFile.IsMeant(text))
            return [MessageFile.Convert(source, text, output)];

        var target = Path.Combine(output, source.RelativePath);
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        File.Copy(source.Path, target, overwrite: true);
        var (kind, details) = SourceFolder.Describe(source.Path);
        return [new ContentEntry(source.Id, kind, source.RelativePath, source.Name, details)];
    }
}
