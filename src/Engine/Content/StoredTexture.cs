namespace Engine;

/// <summary>
/// The texture of a built file. Its pixels come when it is first drawn, and may go again while nobody draws it. The largest copy, three quarters of them,
/// follows only when something is shown so large that one would miss it.
/// </summary>
internal sealed class StoredTexture(string path, int width, int height) : Texture(width, height)
{
    private const int FramesBetweenLooks = 16;

    private Texture? _pixels;
    private Task<UnpackedTexture>? _sharper;
    private bool _isSharp;
    private int _takenAt;

    public bool HasPixels => _pixels is not null;

    /// <summary>What the pixels take, in bytes.</summary>
    public long Size { get; private set; }

    public int DrawnAt { get; private set; }

    /// <summary>Whether the largest copy was asked for and has not come yet.</summary>
    public bool IsReadingSharper => _sharper is not null;

    /// <summary>Whether the largest copy was asked for and has been read.</summary>
    public bool CanGetSharper => _sharper is { IsCompleted: true };

    /// <summary>Whether it is time to look how large the texture is shown: at first sight, and then now and again.</summary>
    public bool MayGetSharper => !_isSharp && _sharper is null && (GameTime.Frame == _takenAt || (GameTime.Frame + Number) % FramesBetweenLooks == 0);

    public override void Write(int x, int y, int width, int height, ReadOnlySpan<byte> rgba) => throw new NotSupportedException($"{this} belongs to the built content");

    /// <summary>For the device, which is about to draw with it. None while nobody sees the picture and this frame has had enough.</summary>
    public Texture? TakePixels()
    {
        DrawnAt = GameTime.Frame;
        if (_pixels is not null || !SceneCover.LetsIn())
            return _pixels;
        _takenAt = GameTime.Frame;
        return Take(() => StoredTextures.Take(path));
    }

    /// <summary>Before anything is shown so large.</summary>
    public void ExpectEnlarged()
    {
        if (!_isSharp && _sharper is null && Graphics.Device is not NullGraphicsDevice)
            ReadSharper();
    }

    public void ReadSharper()
    {
        _sharper = Task.Run(() => TextureFile.Read(path));
        StoredTextures.Sharpen(this);
    }

    public void GetSharper()
    {
        var sharper = _sharper!;
        _sharper = null;
        Take(() => sharper.GetAwaiter().GetResult());
    }

    public void LetGo()
    {
        _pixels?.Destroy();
        (_pixels, _isSharp, Size) = (null, false, 0);
        _sharper?.ContinueWith(static read => read.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        _sharper = null;
    }

    protected override void Free() => LetGo();

    private Texture Take(Func<UnpackedTexture> unpack)
    {
        try
        {
            using var unpacked = unpack();
            var pixels = Graphics.Device.CreateTexture(unpacked.Width, unpacked.Height, unpacked.Levels, unpacked.Rgba);
            _pixels?.Destroy();
            (_pixels, _isSharp, Size) = (pixels, unpacked.Levels == TextureFile.Levels, unpacked.Rgba.Length);
            StoredTextures.MakeRoom();
        }
        catch (Exception exception)
        {
            // All else is drawn the same, and this isn't tried in every frame.
            Log.Exception(exception);
            _pixels ??= Graphics.Device.CreateTexture(1, 1, hasMipmaps: false);
            _isSharp = true;
        }
        return _pixels;
    }
}
