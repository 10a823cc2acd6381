/*
 * Turns the pictures of a folder into numbered texture pages and one sprite entry per picture.
 * Draw reads the sources in parallel, and Packing assigns each picture a cell on a page. Run then
 * copies the pixels into the page's buffer, with their edges repeated around them, and describes
 * where each lies as fractions of the page. The bitmaps live until the pages are written, then Run
 * disposes them.
 */
using System.Collections.Concurrent;

namespace ContentBuilder.Pictures;

/// <summary>Draws the pictures of one folder and packs them into common textures.</summary>
internal sealed class AtlasJob(string folder, IReadOnlyList<SourceFile> sources) : BuildJob($"pictures of {folder}/", sources)
{
    /// <summary>Each picture's outermost pixels are repeated this far around it, so that smaller mipmaps take nothing from its neighbours.</summary>
    private const int Bleed = 4;

    public override IReadOnlyList<ContentEntry> Run(string output)
    {
        var pictures = Draw();
        var entries = new List<ContentEntry>();
        try
        {
            // Cells hold the picture and its bleed on both sides, rounded up to a multiple of 4:
            // 10 pixels need 18 and get 20, 8 pixels need exactly 16.
            var pages = Packing.Pack(pictures.ConvertAll(picture => (CellSize(picture.Pixels.Width), CellSize(picture.Pixels.Height))));
            for (var number = 0; number < pages.Count; number++)
            {
                var page = pages[number];
                var file = $"{(folder.Length == 0 ? "" : $"{folder}/")}pictures{number + 1}.texture";
                var rgba = new byte[page.Width * page.Height * 4];
                // A place is the corner of the cell; the picture begins one bleed further in, and
                // both calls must get the same shift. Entries come in the order of packing, not of
                // the sources.
                foreach (var (index, x, y) in page.Places)
                {
                    var picture = pictures[index];
                    Copy(picture, rgba, page.Width, x + Bleed, y + Bleed);
                    entries.Add(Describe(picture, file, page, x + Bleed, y + Bleed));
                }
                TextureFile.Write(Path.Combine(output, file), page.Width, page.Height, rgba);
            }
        }
        finally
        {
            pictures.ForEach(picture => picture.Dispose());
        }
        return entries;
    }

    private List<Picture> Draw()
    {
        // Each worker writes only the slot of its own index, so the pictures keep the order of the
        // sources.
        var pictures = new Picture[Sources.Count];
        var errors = new ConcurrentBag<ContentError>();
        Parallel.For(0, Sources.Count, i =>
        {
            try
            {
                pictures[i] = PictureReader.Read(Sources[i], ReadXml(Sources[i]));
            }
            catch (ContentException exception)
            {
                // Errors are gathered instead of ending the loop, so one run reports the faults of
                // all pictures. Their slots stay null, which is why the array is handed on only if
                // there are no errors.
                foreach (var error in exception.Errors)
                    errors.Add(error);
            }
        });
        return errors.IsEmpty ? [.. pictures] : throw new ContentException([.. errors]);
    }

    /// <summary>Whole steps of the bleed keep every picture's edges on whole pixels of the first two mipmaps.</summary>
    private static int CellSize(int length) => (length + 3 * Bleed - 1) / Bleed * Bleed;

    private static void Copy(Picture picture, byte[] page, int pageWidth, int left, int top)
    {
        var (width, height) = (picture.Pixels.Width, picture.Pixels.Height);
        var source = picture.Pixels.GetPixelSpan();
        // Rows above and below the picture are clamped to its first and last row, which repeats
        // those edges, corners included.
        for (var y = -Bleed; y < height + Bleed; y++)
        {
            // Bitmap rows are RowBytes apart, which may be more than their pixels take; page rows
            // follow each other without a gap.
            var from = source.Slice(Math.Clamp(y, 0, height - 1) * picture.Pixels.RowBytes, width * 4);
            var to = page.AsSpan(((top + y) * pageWidth + left - Bleed) * 4, (width + 2 * Bleed) * 4);
            from.CopyTo(to[(Bleed * 4)..]);
            for (var x = 0; x < Bleed; x++)
            {
                from[..4].CopyTo(to[(x * 4)..]);
                from[^4..].CopyTo(to[((Bleed + width + x) * 4)..]);
            }
        }
    }

    private static ContentEntry Describe(Picture picture, string file, Packing.Page page, int x, int y)
    {
        var pageSize = new Vector2(page.Width, page.Height);
        var corner = new Vector2(x, y) / pageSize;
        var extent = new Vector2(picture.Pixels.Width, picture.Pixels.Height) / pageSize;
        // The solid part is measured from the picture's own corner, so the picture's place is
        // added before dividing by the page size.
        var solid = picture.SolidPart is { IsEmpty: false } part
            ? new Rect(new Vector2(x + part.Left, y + part.Top) / pageSize, new Vector2(part.Width, part.Height) / pageSize) : default;
        var details = SpriteEntries.Describe(
            new Rect(corner, extent), picture.Size, picture.Padding, picture.Border, picture.Pivot, picture.PixelsPerUnit, solid);
        return new ContentEntry(picture.Source.Id, ContentKind.Sprite, file, picture.Source.Name, details);
    }
}
