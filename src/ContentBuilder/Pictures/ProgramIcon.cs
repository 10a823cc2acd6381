/*
 * Turns one SVG into an icon file by drawing it afresh at each size and packing the PNGs behind a
 * header. Write loads the picture and chooses the container, ForWindows and ForMac lay out the
 * bytes, and both get their images from Draw. All images of a file are drawn before its first byte
 * is written, because the headers hold their lengths or offsets.
 */
using System.Buffers.Binary;
using System.Text;
using SkiaSharp;
using Svg.Skia;

namespace ContentBuilder.Pictures;

/// <summary>Draws a picture as the icon of a program, in the middle of clear squares of several sizes: an .ico file for Windows, an .icns file for a Mac.</summary>
internal static class ProgramIcon
{
    private static readonly int[] WindowsSizes = [16, 24, 32, 48, 64, 128, 256];

    /// <summary>What a Mac calls each size; most serve for two, a plain screen and one of double density.</summary>
    private static readonly (string Name, int Size)[] MacSizes =
    [
        ("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic13", 256), ("ic08", 256), ("ic14", 512), ("ic09", 512), ("ic10", 1024),
    ];

    public static void Write(string picture, string icon)
    {
        using var svg = new SKSvg();
        var drawing = svg.Load(picture) ?? throw new InvalidDataException($"{picture} is no picture");
        // The full path is taken first, so that a bare file name also yields a folder to create.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(icon))!);
        // Only the exact ending ".icns" gives the Mac form; every other ending gives the Windows
        // form.
        File.WriteAllBytes(icon, Path.GetExtension(icon) == ".icns" ? ForMac(drawing) : ForWindows(drawing));
    }

    private static byte[] ForWindows(SKPicture drawing)
    {
        const int headLength = 6;
        const int entryLength = 16;
        using var file = new MemoryStream();
        // BinaryWriter writes the low byte first, which is the order an .ico file needs.
        using var writer = new BinaryWriter(file);
        var images = WindowsSizes.Select(size => Draw(drawing, size)).ToList();
        writer.Write((short)0);
        writer.Write((short)1); // an icon, no pointer
        writer.Write((short)images.Count);
        // Image data follows the head and all entries: with seven images the first begins at byte
        // 6 + 16 * 7 = 118.
        var start = headLength + entryLength * images.Count;
        foreach (var (size, image) in WindowsSizes.Zip(images))
        {
            // 256 does not fit, and is written as 0.
            writer.Write((byte)size);
            writer.Write((byte)size);
            writer.Write((short)0);
            writer.Write((short)1);
            writer.Write((short)32);
            writer.Write(image.Length);
            writer.Write(start);
            // Must advance in the order in which the images are written below, or the entries
            // point at the wrong data.
            start += image.Length;
        }
        foreach (var image in images)
            writer.Write(image);
        return file.ToArray();
    }

    private static byte[] ForMac(SKPicture drawing)
    {
        const int headLength = 8;
        var parts = MacSizes.Select(size => (size.Name, Image: Draw(drawing, size.Size))).ToList();
        using var file = new MemoryStream();
        // Lengths in this format count their own head of 8 bytes, for the whole file as for each
        // part.
        WriteHead("icns", headLength + parts.Sum(part => headLength + part.Image.Length));
        foreach (var (name, image) in parts)
        {
            WriteHead(name, headLength + image.Length);
            file.Write(image);
        }
        return file.ToArray();

        void WriteHead(string name, int length)
        {
            // Four letters of the name fill the first half, the length with its high byte first
            // the second.
            Span<byte> head = stackalloc byte[headLength];
            Encoding.ASCII.GetBytes(name, head);
            BinaryPrimitives.WriteInt32BigEndian(head[4..], length);
            file.Write(head);
        }
    }

    private static byte[] Draw(SKPicture drawing, int size)
    {
        var area = drawing.CullRect;
        using var square = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        // The last call acts on the drawing first: its centre moves to the origin, is scaled
        // there, then goes to the middle of the square.
        square.Canvas.Translate(size / 2f, size / 2f);
        // The longer side fills the square: 200 by 100 at size 64 is scaled by 0.32 to 64 by 32,
        // with 16 clear rows above and below.
        square.Canvas.Scale(size / Math.Max(area.Width, area.Height));
        square.Canvas.Translate(-area.MidX, -area.MidY);
        square.Canvas.DrawPicture(drawing);
        using var image = square.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
