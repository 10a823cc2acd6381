using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Reads the typeface that comes as a package: a library file whose one resource is an archive of TTF files.
/// Only bytes are read; nothing in the library runs.
/// </summary>
internal static class TypefaceFile
{
    private const string Resource = "!AvaloniaResources";

    private static readonly string FilePath = Path.Combine(AppContext.BaseDirectory, "Inter.fonts");

    public static unsafe SKTypeface Read(FontWeight weight)
    {
        using var library = new PEReader(File.OpenRead(FilePath));
        using var resource = OpenResource(library);
        using var archive = new BinaryReader(resource);
        var dataStart = archive.ReadInt32() + sizeof(int);
        archive.ReadInt32(); // the archive's version
        for (var left = archive.ReadInt32(); left > 0; left--)
        {
            var name = Encoding.UTF8.GetString(archive.ReadBytes(archive.Read7BitEncodedInt()));
            var offset = archive.ReadInt32();
            var length = archive.ReadInt32();
            if (!name.EndsWith($"-{weight}.ttf", StringComparison.Ordinal))
                continue;
            resource.Position = dataStart + offset;
            return SKTypeface.FromData(SKData.CreateCopy((nint)resource.PositionPointer, length));
        }
        throw new InvalidDataException($"{FilePath} holds no {weight} weight");
    }

    /// <summary>The stream ends with the library.</summary>
    private static unsafe UnmanagedMemoryStream OpenResource(PEReader library)
    {
        var metadata = library.GetMetadataReader();
        foreach (var handle in metadata.ManifestResources)
        {
            var resource = metadata.GetManifestResource(handle);
            if (metadata.GetString(resource.Name) != Resource)
                continue;
            var start = library.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress + (int)resource.Offset;
            var reader = library.GetSectionData(start).GetReader();
            var length = reader.ReadInt32();
            return new UnmanagedMemoryStream(reader.CurrentPointer, length);
        }
        throw new InvalidDataException($"{FilePath} has no resource '{Resource}'");
    }
}
