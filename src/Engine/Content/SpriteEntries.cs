/*
 * Writes sprites into content entries as a row of numbers and reads them back. Describe and Read
 * share one fixed order of numbers, so a change in one needs the same change in the other and in
 * ReadImage. Read makes a Sprite without its texture and hands it LoadTexture for later, while
 * ReadImage cuts a separate picture out of the file at once.
 */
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
    /// <summary>
    /// Gives 17 numbers, or 21 with a solid part; a width of 0 or less means there is none.
    /// </summary>
    public static string Describe(Rect textureRect, Vector2 size, Vector4 padding, Vector4 border, Vector2 pivot, float pixelsPerUnit, Rect solidPart)
    {
        float[] numbers =
        [
            textureRect.X, textureRect.Y, textureRect.Width, textureRect.Height, size.X, size.Y,
            padding.X, padding.Y, padding.Z, padding.W, border.X, border.Y, border.Z, border.W, pivot.X, pivot.Y, pixelsPerUnit,
        ];
        // Few have one.
        if (solidPart.Width > 0)
            numbers = [.. numbers, solidPart.X, solidPart.Y, solidPart.Width, solidPart.Height];
        // PlainText reads with the invariant culture, so a decimal comma from the system's
        // language would break the entry.
        return string.Join(' ', numbers.Select(number => number.ToString(CultureInfo.InvariantCulture)));
    }

    private static Sprite Read(ContentIndex index, ContentEntry entry)
    {
        // An entry of 17 numbers is filled up with four zeros, so its solid part gets a width of 0
        // and LoadTexture passes over it.
        var details = PlainText.Numbers(entry.Details, 21, atLeast: 17);
        var path = Path.Combine(index.Folder, entry.File);
        StoredTextures.Expect(path);
        return new Sprite(LoadTexture)
        {
            Name = entry.Id[(entry.Id.LastIndexOf('/') + 1)..],
            TextureRect = new Rect(details[0], details[1], details[2], details[3]),
            Size = new Vector2(details[4], details[5]),
            Padding = new Vector4(details.AsSpan(6, 4)),
            Border = new Vector4(details.AsSpan(10, 4)),
            Pivot = new Vector2(details.AsSpan(14, 2)),
            PixelsPerUnit = details[16],
        };

        Texture LoadTexture()
        {
            var texture = StoredTextures.Get(path);
            var solidPart = new Rect(details[17], details[18], details[19], details[20]);
            // Sprites of one file add to the same texture, so a part that is already listed is not
            // added again.
            if (solidPart.Width > 0 && !texture.SolidParts.Contains(solidPart))
                texture.SolidParts.Add(solidPart);
            return texture;
        }
    }

    /// <summary>A picture outside the game's own drawing, for the system; none if there is no such sprite.</summary>
    public static SKImage? ReadImage(string id)
    {
        // The first index that has the id wins.
        foreach (var index in Assets.Indexes)
        {
            if (!index.Entries.TryGetValue(id, out var entry))
                continue;
            using var texture = TextureFile.Read(Path.Combine(index.Folder, entry.File));
            var (width, height) = (texture.Width, texture.Height);
            using var page = SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), texture.Rgba);
            var part = PlainText.Numbers(entry.Details, 21, atLeast: 17);
            // The texture rectangle is in shares of the page, so it is scaled to pixels: x = 0.5
            // on a page 256 wide starts at 128. The caller must dispose the returned image.
            return page.Subset(SKRectI.Round(SKRect.Create(part[0] * width, part[1] * height, part[2] * width, part[3] * height)));
        }
        return null;
    }

    /// <summary>
    /// Runs by itself when the assembly is loaded, so sprites can be read without a call from
    /// elsewhere.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Assets.ReadWith(ContentKind.Sprite, Read);
}
