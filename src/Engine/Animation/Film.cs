using SkiaSharp;

namespace Engine.Animation;

/// <summary>
/// A film as the content builder shot it. Its pictures build on each other, so they are read in their order, each beside the frames in which the one before
/// it is seen.
/// </summary>
public sealed class Film : IDisposable
{
    private readonly SKCodec _codec;
    private readonly SKCodecFrameInfo[] _frames;
    private readonly SKBitmap _picture;
    private readonly Lock _reading = new();
    private bool _isDisposed;
    private int _next;

    private Film(SKCodec codec)
    {
        _codec = codec;
        _frames = codec.FrameInfo;
        _picture = new SKBitmap(new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
    }

    public int Width => _codec.Info.Width;

    public int Height => _codec.Info.Height;

    public bool IsOver => _next >= _frames.Length;

    /// <summary>None if that is no film.</summary>
    public static Film? Open(byte[] data)
    {
        var codec = SKCodec.Create(SKData.CreateCopy(data));
        if (codec is { FrameCount: > 0 })
            return new Film(codec);
        codec?.Dispose();
        return null;
    }

    /// <summary>Reads the next picture, on any thread, and answers for how many seconds it is seen. A damaged one ends the film.</summary>
    public float ReadNext()
    {
        lock (_reading)
        {
            if (_isDisposed)
                return 0;
            var frame = _next++;
            if (_codec.GetPixels(_picture.Info, _picture.GetPixels(), new SKCodecOptions(frame, frame - 1)) != SKCodecResult.Success)
                _next = _frames.Length;
            return _frames[frame].Duration / 1000f;
        }
    }

    /// <summary>Shows the picture that was read last.</summary>
    public void WriteTo(Texture texture) => texture.Write(0, 0, Width, Height, _picture.GetPixelSpan());

    /// <summary>Whoever leaves in the middle of it waits until the picture is read that is being read.</summary>
    public void Dispose()
    {
        lock (_reading)
        {
            _isDisposed = true;
            _picture.Dispose();
            _codec.Dispose();
        }
    }
}
