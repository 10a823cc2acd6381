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

    public static Texture Load(string path)
    {
        using var file = File.OpenRead(path);
        Span<int> size = stackalloc int[2];
        file.ReadExactly(MemoryMarshal.AsBytes(size));
        var texture = Graphics.Device.CreateTexture(size[0], size[1], hasMipmaps: true);
        // Without a window nobody sees the pixels, and tests load many scenes.
        if (Graphics.Device is not NullGraphicsDevice)
            texture.Write(0, 0, size[0], size[1], Unpack(file, size[0] * size[1] * 4));
        return texture;
    }

    internal static byte[] Unpack(Stream packed, int length)
    {
        var bytes = new byte[packed.Length - packed.Position];
        packed.ReadExactly(bytes);
        var rgba = GC.AllocateUninitializedArray<byte>(length);
        if (LZ4Codec.Decode(bytes, rgba) != length)
            throw new InvalidDataException("the texture is damaged: build the content anew");
        return rgba;
    }
}
