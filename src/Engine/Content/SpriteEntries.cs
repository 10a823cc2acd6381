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
    private static readonly Dictionary<string, Texture> Loaded = [];

    /// <summary>Files whose pictures are known but not seen yet: they are unpacked beside the frames, so that the first sight costs less.</summary>
    private static readonly ConcurrentDictionary<string, Task<(int Width, int Height, byte[] Rgba)>> Unpacking = [];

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
        if (Graphics.Device is not NullGraphicsDevice && !Loaded.ContainsKey(path))
            Unpacking.GetOrAdd(path, static path => Task.Run(() => TextureFile.Read(path)));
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

    /// <summary>What has not been seen by now may never be.</summary>
    public static void ForgetUnseen() => Unpacking.Clear();

    /// <summary>A picture outside the game's own drawing, for the system; none if there is no such sprite.</summary>
    public static SKImage? ReadImage(string id)
    {
        foreach (var index in Assets.Indexes)
        {
            if (!index.Entries.TryGetValue(id, out var entry))
                continue;
            var (width, height, rgba) = TextureFile.Read(Path.Combine(index.Folder, entry.File));
            using var page = SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), rgba);
            var part = PlainText.Numbers(entry.Details, 17);
            return page.Subset(SKRectI.Round(SKRect.Create(part[0] * width, part[1] * height, part[2] * width, part[3] * height)));
        }
        return null;
    }

    private static Texture Load(string path)
    {
        if (Loaded.TryGetValue(path, out var texture) && !texture.IsDestroyed)
            return texture;
        texture = Unpacking.TryRemove(path, out var unpacking)
            ? TextureFile.Create(unpacking.GetAwaiter().GetResult())
            : TextureFile.Load(path);
        Loaded[path] = texture;
        return texture;
    }

    [ModuleInitializer]
    internal static void Register()
    {
        Assets.ReadWith(ContentKind.Sprite, Read);
        RunOnce.BeforeFirstScene(() =>
        {
            Loaded.Clear();
            Unpacking.Clear();
        });
    }
}
