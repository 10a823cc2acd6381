using System.Buffers;
using System.Runtime.InteropServices;
using K4os.Compression.LZ4;

namespace Engine;

/// <summary>
/// Pixels as the graphics device takes them (R, G, B, A with alpha multiplied in, from the top), followed by copies that are half as large
/// each, packed so that unpacking costs a fraction of decoding a common picture format. The size stands in front as two whole numbers.
/// </summary>
internal static class TextureFile
{
    /// <summary>The picture and its smaller copies, down to an eighth of the reference size.</summary>
    public const int Levels = 5;

    private const int HeaderLength = 8;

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

        var bytes = new byte[HeaderLength + LZ4Codec.MaximumOutputSize(levels.Length)];
        MemoryMarshal.Write(bytes, width);
        MemoryMarshal.Write(bytes.AsSpan(4), height);
        var packedLength = LZ4Codec.Encode(levels, bytes.AsSpan(HeaderLength));
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path);
        file.Write(bytes.AsSpan(0, HeaderLength + packedLength));
    }

    public static (int Width, int Height) ReadSize(string path)
    {
        using var file = File.OpenRead(path);
        return ReadSize(file);
    }

    public static UnpackedTexture Read(string path)
    {
        using var file = File.OpenRead(path);
        var (width, height) = ReadSize(file);
        var packed = ArrayPool<byte>.Shared.Rent((int)file.Length - HeaderLength);
        var texture = new UnpackedTexture(width, height, LengthOf(width, height));
        try
        {
            var length = file.ReadAtLeast(packed, (int)file.Length - HeaderLength);
            return LZ4Codec.Decode(packed.AsSpan(0, length), texture.Rgba) == texture.Rgba.Length
                ? texture
                : throw new InvalidDataException($"{path} is damaged: build the content anew");
        }
        catch
        {
            texture.Dispose();
            throw;
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(packed);
        }
    }

    private static (int Width, int Height) ReadSize(FileStream file)
    {
        Span<int> size = stackalloc int[2];
        file.ReadExactly(MemoryMarshal.AsBytes(size));
        return (size[0], size[1]);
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
