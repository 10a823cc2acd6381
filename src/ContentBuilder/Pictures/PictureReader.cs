/*
 * Renders an SVG file to a bitmap at twice its reference size and gathers the sprite's border,
 * pivot and units from the root's attributes. References are checked first, then the whole drawing
 * is rendered. Without a border, the empty rim is cut away and its widths are kept as padding, so
 * that the sprite can still be laid out at full size. Faults are reported with the line of the
 * element or attribute they concern.
 */
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace ContentBuilder.Pictures;

/// <summary>Draws an SVG file and reads what its root element says about the sprite.</summary>
internal static partial class PictureReader
{
    /// <summary>Empty pixels kept around the drawn part, so that smoothed edges fade out within the sprite.</summary>
    private const int Margin = 2;

    /// <summary>
    /// The root must be the parsed form of the same file: checks and attributes use it, while the
    /// renderer reads the file again. The caller owns the returned picture and its bitmap.
    /// </summary>
    public static Picture Read(SourceFile source, XElement root)
    {
        CheckReferences(source, root);
        var border = Numbers(source, root, "data-border", Vector4.Zero, numbers => new Vector4(numbers), 4);
        var pivot = Numbers(source, root, "data-pivot", new Vector2(0.5f), numbers => new Vector2(numbers), 2);
        var units = Numbers(source, root, "data-units", 100f, numbers => numbers[0], 1);

        using var svg = new SKSvg();
        using var file = File.OpenRead(source.Path);
        if (svg.Load(file) is not { } drawing || drawing.CullRect is not { Width: >= 1, Height: >= 1 } area)
            throw Fault(source, root, "the picture has no size: give its root a width and a height");

        // Rounding up comes before scaling, so the bitmap's sides are whole reference pixels: a
        // width of 24.3 becomes 25, then 50.
        var width = (int)MathF.Ceiling(area.Width) * Picture.Scale;
        var height = (int)MathF.Ceiling(area.Height) * Picture.Scale;
        var pixels = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(pixels))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Scale(Picture.Scale);
            // Coming after the scale, this shift counts in the drawing's units and brings the
            // area's corner to pixel 0, 0.
            canvas.Translate(-area.Left, -area.Top);
            canvas.DrawPicture(drawing);
        }

        var size = new Vector2(width, height) / Picture.Scale;
        // Frames keep their full size: their borders are measured from its edges.
        if (border != Vector4.Zero)
            return new Picture(source, pixels, size, Vector4.Zero, border, pivot, units);
        var drawn = FindDrawnPart(pixels);
        // The order is left, bottom, right, top. A drawn part that begins at bitmap pixel 20 has a
        // left padding of 10.
        var padding = new Vector4(drawn.Left, height - drawn.Bottom, width - drawn.Right, drawn.Top) / Picture.Scale;
        // Cut may dispose the bitmap it is given, so only its result may be used from here on. The
        // size stays that of the whole drawing.
        return new Picture(source, Cut(pixels, drawn), size, padding, border, pivot, units);
    }

    /// <summary>The rectangle that is not empty, widened to whole reference pixels; an empty picture keeps a corner.</summary>
    private static SKRectI FindDrawnPart(SKBitmap pixels)
    {
        var bytes = pixels.GetPixelSpan();
        // The bounds start inside out, so the first visible pixel sets them all. Right and bottom
        // lie one past the last visible pixel, hence a right of 0 means that none was found.
        int left = pixels.Width, right = 0, top = pixels.Height, bottom = 0;
        for (var y = 0; y < pixels.Height; y++)
        {
            var row = bytes.Slice(y * pixels.RowBytes, pixels.Width * 4);
            for (var x = 0; x < pixels.Width; x++)
            {
                // The fourth byte of a pixel is its alpha.
                if (row[x * 4 + 3] == 0)
                    continue;
                left = Math.Min(left, x);
                right = Math.Max(right, x + 1);
                top = Math.Min(top, y);
                bottom = y + 1;
            }
        }
        if (right == 0)
            return new SKRectI(0, 0, Picture.Scale, Picture.Scale);
        // Both widen by the margin and then round outwards to even pixels: a left of 7 becomes 4,
        // a right of 7 becomes 10. Uneven edges would give half reference pixels in the padding.
        static int Down(int value) => Math.Max(0, value - Margin) / Picture.Scale * Picture.Scale;
        static int Up(int value, int limit) => Math.Min(limit, (value + Margin + Picture.Scale - 1) / Picture.Scale * Picture.Scale);
        return new SKRectI(Down(left), Down(top), Up(right, pixels.Width), Up(bottom, pixels.Height));
    }

    /// <summary>
    /// Returns the same bitmap if nothing is to be cut, otherwise a new one, and disposes the old.
    /// </summary>
    private static SKBitmap Cut(SKBitmap pixels, SKRectI part)
    {
        if (part.Width == pixels.Width && part.Height == pixels.Height)
            return pixels;
        var cut = new SKBitmap(pixels.Info.WithSize(part.Width, part.Height));
        // Copied row by row, since the rows of the two bitmaps differ in length.
        for (var y = 0; y < part.Height; y++)
            pixels.GetPixelSpan().Slice((part.Top + y) * pixels.RowBytes + part.Left * 4, part.Width * 4).CopyTo(cut.GetPixelSpan()[(y * cut.RowBytes)..]);
        pixels.Dispose();
        return cut;
    }

    /// <summary>The renderer passes over a gradient or shape that is not there, and the picture would only look wrong.</summary>
    private static void CheckReferences(SourceFile source, XElement root)
    {
        // Elements without an id add a null, which equals no name.
        var ids = root.DescendantsAndSelf().Select(element => (string?)element.Attribute("id")).ToHashSet();
        foreach (var attribute in root.DescendantsAndSelf().Attributes())
        {
            // The local name covers both href and xlink:href. Other values are searched for
            // url(#name), which also finds several references in one style attribute.
            var isLink = attribute.Name.LocalName == "href" && attribute.Value.StartsWith('#');
            var names = isLink ? [attribute.Value[1..]] : Reference().Matches(attribute.Value).Select(match => match.Groups[1].Value);
            foreach (var name in names)
                if (!ids.Contains(name))
                    throw Fault(source, attribute, $"nothing in the picture has the id '{name}'");
        }
    }

    /// <summary>
    /// A missing attribute gives the default; one that can't be read is an error at its own line,
    /// not a silent default.
    /// </summary>
    private static T Numbers<T>(SourceFile source, XElement root, string name, T without, Func<float[], T> read, int count)
    {
        if (root.Attribute(name) is not { } attribute)
            return without;
        try
        {
            return read(PlainText.Numbers(attribute.Value, count));
        }
        catch (FormatException exception)
        {
            throw Fault(source, attribute, $"{name}: {exception.Message}");
        }
    }

    /// <summary>
    /// The line number is 0 unless the XML was loaded with line information.
    /// </summary>
    private static ContentException Fault(SourceFile source, XObject at, string message) =>
        new([new ContentError(source.Name, ((IXmlLineInfo)at).LineNumber, message)]);

    /// <summary>
    /// Takes the name from url(#glow) as well as from url('#glow'), without the quotes.
    /// </summary>
    [GeneratedRegex(@"url\(['""]?#([^)'""]+)")]
    private static partial Regex Reference();
}
