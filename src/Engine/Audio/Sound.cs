using System.Buffers.Binary;

namespace Engine;

/// <summary>A rendered sound or piece of music.</summary>
public sealed class Sound : EngineObject
{
    public required string Name { get; init; }

    /// <summary>Path of the rendered file in the built content.</summary>
    public required string File { get; init; }

    public required float Seconds { get; init; }

    /// <summary>Whether it starts over when it is played as an event.</summary>
    public bool IsLooped { get; init; }

    /// <summary>A wave file from elsewhere, which is played from where it lies. Anything else is an <see cref="InvalidDataException"/>.</summary>
    public static Sound FromWave(string file)
    {
        ReadOnlySpan<byte> wave = System.IO.File.ReadAllBytes(file);
        if (wave.Length > 12 && wave[..4].SequenceEqual("RIFF"u8) && wave[8..12].SequenceEqual("WAVE"u8))
        {
            var bytesOfSecond = 0;
            for (var (at, size) = (12L, 0u); at + 24 <= wave.Length; at += 8L + size + (size & 1))
            {
                var chunk = wave[(int)at..];
                size = BinaryPrimitives.ReadUInt32LittleEndian(chunk[4..]);
                if (chunk[..4].SequenceEqual("fmt "u8))
                    bytesOfSecond = BinaryPrimitives.ReadInt32LittleEndian(chunk[16..]);
                else if (chunk[..4].SequenceEqual("data"u8) && bytesOfSecond > 0)
                    return new Sound { Name = Path.GetFileNameWithoutExtension(file), File = file, Seconds = Math.Min(size, chunk.Length - 8) / (float)bytesOfSecond };
            }
        }
        throw new InvalidDataException($"'{file}' is no wave file");
    }

    protected override string DebugName => $"sound '{Name}'";
}
