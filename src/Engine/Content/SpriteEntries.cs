using System.Collections.Concurrent;
using System.Globalization;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Sprites in the built content: their details are numbers between blanks, and the pictures of one file share its texture,
/// which is loaded when the first of them is drawn.
/// </summary>
internal static class SpriteEntries
{
    private const float SecondsToBeSeen = 5;

    private static readonly Dictionary<string, Texture> Loaded = [];

    /// <summary>Files whose pictures are known but not seen yet: they are unpacked beside the frames, so that the first sight costs less.</summary>
    private static readonly ConcurrentDictionary<string, Task<UnpackedTexture>> Unpacking = [];

    /// <summary>Files whose pictures became known while the player only waits: most of them are named by records, and none is in sight.</summary>
    private static readonly ConcurrentQueue<string> Waiting = [];

    private static GameTimer? _forgetting;

    public static string Describe(Rect textureRect, Vector2 size, Vector4 padding, Vector4 border, Vector2 pivot, float pixelsPerUnit)
    {
        float[] numbers =
        [
            textureRect.X, textureRect.Y, textureRect.Width, textureRect.Height, size.X, size.Y,
            padding.X, padding.Y, padding.Z, padding.W, border.X, border.Y, border.Z, border.W, pivot.X, pivot.Y, pixelsPerUnit,
        ];
        return string.Join(' ', numbers.Select(number => number.ToString(CultureInfo.InvariantCulture)));
    }

    private static Sprite Read(ContentIndex index, ContentEntry entry)
    {
        var details = PlainText.Numbers(entry.Details, 17);
        var path = Path.Combine(index.Folder, entry.File);
        // Without a window nobody sees the pixels, and tests load many scenes.
        if ((Graphics.Device is not NullGraphicsDevice || Graphics.IsWindowOpening) && !Loaded.ContainsKey(path))
        {
            if (Device.IsInHurry)
                Waiting.Enqueue(path);
            else
                Unpack(path);
        }
        return new Sprite(() => Load(path))
        {
            Name = entry.Id[(entry.Id.LastIndexOf('/') + 1)..],
            TextureRect = new Rect(details[0], details[1], details[2], details[3]),
            Size = new Vector2(details[4], details[5]),
            Padding = new Vector4(details.AsSpan(6, 4)),
            Border = new Vector4(details.AsSpan(10, 4)),
            Pivot = new Vector2(details.AsSpan(14, 2)),
            PixelsPerUnit = details[16],
        };
    }

    /// <summary>To be called in frames that are in no hurry.</summary>
    public static void UnpackWaiting()
    {
        while (Waiting.TryDequeue(out var path))
            if (!Loaded.ContainsKey(path))
                Unpack(path);
    }

    /// <summary>What has not been seen some seconds after a scene came up may never be, and takes a good part of all memory.</summary>
    public static void ForgetUnseenSoon()
    {
        _forgetting?.Dispose();
        _forgetting = GameTimer.After(SecondsToBeSeen, ForgetUnseen, GameTime.Unscaled);
    }

    public static void ForgetUnseen()
    {
        foreach (var path in Unpacking.Keys)
            if (Unpacking.TryRemove(path, out var unpacking))
                unpacking.ContinueWith(static unpacked => unpacked.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
    }

    /// <summary>A picture outside the game's own drawing, for the system; none if there is no such sprite.</summary>
    public static SKImage? ReadImage(string id)
    {
        foreach (var index in Assets.Indexes)
        {
            if (!index.Entries.TryGetValue(id, out var entry))
                continue;
            using var texture = TextureFile.Read(Path.Combine(index.Folder, entry.File));
            var (width, height) = (texture.Width, texture.Height);
            using var page = SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), texture.Rgba);
            var part = PlainText.Numbers(entry.Details, 17);
            return page.Subset(SKRectI.Round(SKRect.Create(part[0] * width, part[1] * height, part[2] * width, part[3] * height)));
        }
        return null;
    }

    private static void Unpack(string path) => Unpacking.GetOrAdd(path, static path => Task.Run(() => TextureFile.Read(path)));

    private static Texture Load(string path)
    {
        if (Loaded.TryGetValue(path, out var texture) && !texture.IsDestroyed)
            return texture;
        return Loaded[path] = Create(path);
    }

    private static Texture Create(string path)
    {
        if (Graphics.Device is NullGraphicsDevice)
        {
            var (width, height) = TextureFile.ReadSize(path);
            return Graphics.Device.CreateTexture(width, height, TextureFile.Levels, []);
        }
        using var texture = Unpacking.TryRemove(path, out var unpacking) ? unpacking.GetAwaiter().GetResult() : TextureFile.Read(path);
        return Graphics.Device.CreateTexture(texture.Width, texture.Height, TextureFile.Levels, texture.Rgba);
    }

    [ModuleInitializer]
    internal static void Register()
    {
        Assets.ReadWith(ContentKind.Sprite, Read);
        RunOnce.BeforeFirstScene(() =>
        {
            Loaded.Clear();
            Waiting.Clear();
            ForgetUnseen();
            _forgetting = null;
        });
    }
}
