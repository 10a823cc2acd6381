using System.Runtime.InteropServices;
using K4os.Compression.LZ4;

namespace Engine;

/// <summary>
/// Pixels as the graphics device takes them (R, G, B, A with alpha multiplied in, from the top), and copies that are half as large each, packed so that
/// unpacking costs a fraction of decoding a common picture format. In front stand three whole numbers: width, height and how long the packed copies are.
/// They come first, since most windows show nothing so large that it needs more.
/// </summary>
internal static class TextureFile
{
    /// <summary>The picture and its smaller copies, down to an eighth of the reference size.</summary>
    public const int Levels = 5;

    private const int HeaderLength = 12;

    public static void Write(string path, int width, int height, ReadOnlySpan<byte> rgba)
    {
        var levels = new byte[LengthOf(width, height)];
        rgba.CopyTo(levels);
        var (from, fromWidth, fromHeight) = (0, width, height);
        for (var level = 1; level < Levels; level++)
        {
            var to = from + fromWidth * fromHeight * 4;
            var (toWidth, toHeight) = Half(fromWidth, fromHeight);
            Shrink(levels.AsSpan(from, to - from), fromWidth, fromHeight, levels.AsSpan(to), toWidth, toHeight);
            (from, fromWidth, fromHeight) = (to, toWidth, toHeight);
        }

        var largest = width * height * 4;
        var copies = Pack(levels.AsSpan(largest));
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path);
        file.Write(MemoryMarshal.AsBytes<int>([width, height, copies.Length]));
        file.Write(copies);
        file.Write(Pack(levels.AsSpan(0, largest)));
    }

    public static (int Width, int Height) ReadSize(string path)
    {
        using var file = File.OpenRead(path);
        var (width, height, _) = ReadHeader(file);
        return (width, height);
    }

    /// <param name="isSharp">Whether the largest copy is needed. Without it the next one counts as the picture.</param>
    public static UnpackedTexture Read(string path, bool isSharp = true)
    {
        using var file = File.OpenRead(path);
        var (width, height, copiesLength) = ReadHeader(file);
        var largest = width * height * 4;
        var copies = LengthOf(width, height) - largest;
        var (topWidth, topHeight) = isSharp ? (width, height) : Half(width, height);
        var texture = new UnpackedTexture(topWidth, topHeight, isSharp ? Levels : Levels - 1, isSharp ? largest + copies : copies);
        try
        {
            Unpack(file, copiesLength, texture.Rgba[^copies..]);
            if (isSharp)
                Unpack(file, (int)file.Length - HeaderLength - copiesLength, texture.Rgba[..largest]);
            return texture;
        }
        catch
        {
            texture.Dispose();
            throw;
        }
    }

    private static (int Width, int Height, int CopiesLength) ReadHeader(FileStream file)
    {
        Span<int> header = stackalloc int[HeaderLength / sizeof(int)];
        file.ReadExactly(MemoryMarshal.AsBytes(header));
        return (header[0], header[1], header[2]);
    }

    private static ReadOnlySpan<byte> Pack(ReadOnlySpan<byte> pixels)
    {
        var packed = new byte[LZ4Codec.MaximumOutputSize(pixels.Length)];
        return packed.AsSpan(0, LZ4Codec.Encode(pixels, packed));
    }

    /// <summary>In memory outside the collected one: there, some megabytes for a moment would have everything collected in the midst of a start.</summary>
    private static unsafe void Unpack(FileStream file, int length, Span<byte> pixels)
    {
        var memory = NativeMemory.Alloc((nuint)length);
        try
        {
            var packed = new Span<byte>(memory, length);
            file.ReadExactly(packed);
            if (LZ4Codec.Decode(packed, pixels) != pixels.Length)
                throw new InvalidDataException($"{file.Name} is damaged: build the content anew");
        }
        finally
        {
            NativeMemory.Free(memory);
        }
    }

    private static int LengthOf(int width, int height)
    {
        var length = 0;
        for (var level = 0; level < Levels; level++)
        {
            length += width * height * 4;
            (width, height) = Half(width, height);
        }
        return length;
    }

    private static (int Width, int Height) Half(int width, int height) => (Math.Max(1, width / 2), Math.Max(1, height / 2));

    /// <summary>Four pixels become one. Alpha is multiplied in already, so clear pixels don't darken their neighbours.</summary>
    private static void Shrink(ReadOnlySpan<byte> from, int fromWidth, int fromHeight, Span<byte> to, int toWidth, int toHeight)
    {
        for (var y = 0; y < toHeight; y++)
        {
            var upper = from[(y * 2 * fromWidth * 4)..];
            var lower = from[(Math.Min(y * 2 + 1, fromHeight - 1) * fromWidth * 4)..];
            for (var x = 0; x < toWidth; x++)
            {
                var (left, right) = (x * 8, Math.Min(x * 2 + 1, fromWidth - 1) * 4);
                for (var part = 0; part < 4; part++)
                    to[(y * toWidth + x) * 4 + part] = (byte)((upper[left + part] + upper[right + part] + lower[left + part] + lower[right + part] + 2) / 4);
            }
        }
    }
}
