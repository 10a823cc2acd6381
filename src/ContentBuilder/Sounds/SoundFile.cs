using System.Globalization;
using System.Text;
using System.Xml.Linq;

namespace ContentBuilder.Sounds;

/// <summary>Reads the description of a sound and writes it as a wave file.</summary>
internal static class SoundFile
{
    public static bool IsMeant(XElement root) => root.Name.LocalName == "Sound";

    public static ContentEntry Render(SourceFile source, XElement root, string output)
    {
        var description = Read(source, root);
        var (left, right) = SoundRenderer.Render(description);
        var file = $"{source.Id}.wav";
        var path = Path.Combine(output, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        Write(path, left, right);
        var seconds = ((float)left.Length / SoundRenderer.SampleRate).ToString(CultureInfo.InvariantCulture);
        return new ContentEntry(source.Id, ContentKind.Sound, file, source.Name, description.Loop ? $"{seconds} loop" : seconds);
    }

    private static SoundDescription Read(SourceFile source, XElement root)
    {
        var errors = new List<ContentError>();
        var fields = new FieldReader(source.Name, errors);
        var sound = new SoundDescription();
        sound.Elements.AddRange(ReadChildren(root, typeof(SoundElement), fields));
        fields.ReadMembers(sound, root, null);
        return errors.Count == 0 ? sound : throw new ContentException(errors);
    }

    /// <summary>Takes the elements out of their parent, whose attributes are then all that is left to read.</summary>
    private static List<SoundElement> ReadChildren(XElement parent, Type kind, FieldReader fields)
    {
        var children = new List<SoundElement>();
        foreach (var element in parent.Elements().ToList())
        {
            element.Remove();
            fields.Attempt(element, () =>
            {
                var name = element.Name.LocalName;
                var type = TypeNames.Find(name, kind) ?? throw new FormatException($"there is no '{name}' in a {parent.Name.LocalName}");
                var child = (SoundElement)Records.Create(type);
                if (child is Instrument instrument)
                    instrument.Layers.AddRange(ReadChildren(element, typeof(SoundLayer), fields).Cast<SoundLayer>());
                fields.ReadMembers(child, element, null);
                children.Add(child);
                if (child is Melody melody && !children.OfType<Instrument>().Any(known => known.Name == melody.Instrument))
                    throw new FormatException($"no instrument above is called '{melody.Instrument}'");
            });
        }
        return children;
    }

    private static void Write(string path, float[] left, float[] right)
    {
        const int channels = 2, bytesPerSample = 2;
        var length = left.Length * channels * bytesPerSample;
        using var writer = new BinaryWriter(File.Create(path));
        writer.Write(Encoding.ASCII.GetBytes("RIFF"));
        writer.Write(36 + length);
        writer.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)channels);
        writer.Write(SoundRenderer.SampleRate);
        writer.Write(SoundRenderer.SampleRate * channels * bytesPerSample);
        writer.Write((short)(channels * bytesPerSample));
        writer.Write((short)(8 * bytesPerSample));
        writer.Write(Encoding.ASCII.GetBytes("data"));
        writer.Write(length);
        for (var i = 0; i < left.Length; i++)
        {
            writer.Write((short)(left[i] * short.MaxValue));
            writer.Write((short)(right[i] * short.MaxValue));
        }
    }
}
