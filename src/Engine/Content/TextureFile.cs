using System.Runtime.InteropServices;
using K4os.Compression.LZ4;

namespace Engine;

/// <summary>
/// Pixels as the graphics device takes them (R, G, B, A with alpha multiplied in, from the top), packed so that unpacking
/// costs a fraction of decoding a common picture format. The size stands in front as two whole numbers.
/// </summary>
internal static class TextureFile
{
    private const int HeaderLength = 8;

    public static void Write(string path, int width, int height, ReadOnlySpan<byte> rgba)
    {
        var bytes = new byte[HeaderLength + LZ4Codec.MaximumOutputSize(rgba.Length)];
        MemoryMarshal.Write(bytes, width);
        MemoryMarshal.Write(bytes.AsSpan(4), height);
        var packedLength = LZ4Codec.Encode(rgba, bytes.AsSpan(HeaderLength));
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path);
        file.Write(bytes.AsSpan(0, HeaderLength + packedLength));
    }

    public static (int Width, int Height, byte[] Rgba) Read(string path)
    {
        using var file = File.OpenRead(path);
        var (width, height) = ReadSize(file);
        return (width, height, ReadPixels(file, width, height));
    }

    public static Texture Load(string path)
    {
        using var file = File.OpenRead(path);
        var (width, height) = ReadSize(file);
        var texture = Graphics.Device.CreateTexture(width, height, hasMipmaps: true);
        // Without a window nobody sees the pixels, and tests load many scenes.
        if (Graphics.Device is not NullGraphicsDevice)
            texture.Write(0, 0, width, height, ReadPixels(file, width, height));
        return texture;
    }

    private static (int Width, int Height) ReadSize(FileStream file)
    {
        Span<int> size = stackalloc int[2];
        file.ReadExactly(MemoryMarshal.AsBytes(size));
        return (size[0], size[1]);
    }

    private static byte[] ReadPixels(FileStream file, int width, int height)
    {
        var packed = new byte[file.Length - HeaderLength];
        file.ReadExactly(packed);
        var rgba = GC.AllocateUninitializedArray<byte>(width * height * 4);
        return LZ4Codec.Decode(packed, rgba) == rgba.Length
            ? rgba
            : throw new InvalidDataException($"{file.Name} is damaged: build the content anew");
    }
}
