/*
 * Turns the XML description of a sound into an audio file and the content entry that names it.
 * Render has Read build a SoundDescription, gives it to SoundRenderer for two channels of samples,
 * and has Write store them. Reading gathers errors in one list and throws them together, so
 * nothing is rendered or written from a faulty description.
 */
using System.Globalization;
using System.Xml.Linq;
using Raylib_cs;

namespace ContentBuilder.Sounds;

/// <summary>Reads the description of a sound and writes it, what is looped in a form that takes a fifth of the room and sounds the same.</summary>
internal static class SoundFile
{
    /// <summary>The sound library compares file endings in memory that all threads share, and now and then took one for another.</summary>
    private static readonly Lock Exporting = new();

    public static bool IsMeant(XElement root) => root.Name.LocalName == "Sound";

    public static ContentEntry Render(SourceFile source, XElement root, string output)
    {
        var description = Read(source, root);
        var (left, right) = SoundRenderer.Render(description);
        // The ending also chooses the format, since ExportWave goes by it.
        var file = description.Loop ? $"{source.Id}.qoa" : $"{source.Id}.wav";
        var path = Path.Combine(output, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        Write(path, left, right);
        // Invariant, so that the decimal sign does not change with the machine's language.
        var seconds = ((float)left.Length / SoundRenderer.SampleRate).ToString(CultureInfo.InvariantCulture);
        return new ContentEntry(source.Id, ContentKind.Sound, file, source.Name, description.Loop ? $"{seconds} loop" : seconds);
    }

    private static SoundDescription Read(SourceFile source, XElement root)
    {
        var errors = new List<ContentError>();
        var fields = new FieldReader(source.Name, errors);
        var sound = new SoundDescription();
        // The children must be read before the members of the root, because this empties it of
        // elements.
        sound.Elements.AddRange(ReadChildren(root, typeof(SoundElement), fields));
        fields.ReadMembers(sound, root, null);
        return errors.Count == 0 ? sound : throw new ContentException(errors);
    }

    /// <summary>Takes the elements out of their parent, whose attributes are then all that is left to read.</summary>
    private static List<SoundElement> ReadChildren(XElement parent, Type kind, FieldReader fields)
    {
        var children = new List<SoundElement>();
        // The list is a copy; removing elements while walking the parent's own sequence would
        // upset the walk.
        foreach (var element in parent.Elements().ToList())
        {
            element.Remove();
            fields.Attempt(element, () =>
            {
                var name = element.Name.LocalName;
                var type = TypeNames.Find(name, kind) ?? throw new FormatException($"there is no '{name}' in a {parent.Name.LocalName}");
                var child = (SoundElement)Records.Create(type);
                // Asking for SoundLayer lets an instrument hold nothing but layers. This also
                // comes before ReadMembers, so that only attributes are left there.
                if (child is Instrument instrument)
                    instrument.Layers.AddRange(ReadChildren(element, typeof(SoundLayer), fields).Cast<SoundLayer>());
                fields.ReadMembers(child, element, null);
                children.Add(child);
                // Only elements already read are searched, so an instrument must stand above its
                // melodies. The renderer relies on this match when it looks the instrument up by
                // name.
                if (child is Melody melody && !children.OfType<Instrument>().Any(known => known.Name == melody.Instrument))
                    throw new FormatException($"no instrument above is called '{melody.Instrument}'");
            });
        }
        return children;
    }

    private static unsafe void Write(string path, float[] left, float[] right)
    {
        const int channels = 2, bitsPerSample = 8 * sizeof(short);
        var samples = new short[left.Length * channels];
        // Left and right alternate, as the format wants. The renderer keeps samples within -1 and
        // 1, so the product fits a short: 0.5 becomes 16383.
        for (var i = 0; i < left.Length; i++)
            (samples[2 * i], samples[2 * i + 1]) = ((short)(left[i] * short.MaxValue), (short)(right[i] * short.MaxValue));
        RaylibLog.Watch();
        // Native code reads the array through a bare pointer, so it must stay pinned until the
        // export returns.
        fixed (short* data = samples)
        {
            // SampleCount counts moments, not numbers: a left and right pair is one, hence
            // left.Length and not samples.Length.
            var wave = new Raylib_cs.Wave { SampleCount = (uint)left.Length, SampleRate = SoundRenderer.SampleRate, SampleSize = bitsPerSample, Channels = channels, Data = data };
            lock (Exporting)
                if (!Raylib.ExportWave(wave, path))
                    throw new IOException($"{path} cannot be written");
        }
    }
}
