/*
 * Turns an SVG drawing with motion attributes into an animated WebP. Shoot works out the number of
 * frames and draws them in parallel, each from its own copy of the drawing. For a frame, Pose
 * replaces the motion attributes with plain transforms and opacities for that moment, and the
 * result is rendered as an ordinary SVG. The frames are encoded in order once all are drawn.
 */
using System.Globalization;
using System.Text;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace ContentBuilder.Pictures;

/// <summary>
/// Shoots a film. It is an SVG drawing, whose root names its length in seconds; what moves in it says so: move="0 0; 30 -6; 0 0" and turn="0; 8; 0" lead
/// through places and angles, evenly over the film, jump="1000 900" puts it anywhere in each picture, and flicker="0.2" lets it shimmer.
/// </summary>
internal static class FilmFile
{
    public const string Ending = ".film";

    private const int FramesPerSecond = 8;
    private const float Quality = 70;

    public static ContentEntry Shoot(SourceFile source, XElement drawing, string output)
    {
        // Exactly one number is expected, and a part of a frame is cut off: 2.3 seconds give 18
        // frames, not 18.4.
        var count = (int)(Numbers((string?)drawing.Attribute("seconds") ?? throw Fault(source, "the film needs its length in seconds")).Single() * FramesPerSecond);
        var pictures = new SKBitmap[count];
        // Draw changes the attributes of the drawing it gets, so frames must not share one.
        Parallel.For(0, count, number => pictures[number] = Draw(source, new XElement(drawing), number, count));
        var file = $"{source.Id}.webp";
        var path = Path.Combine(output, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using (var stream = File.Create(path))
        {
            var frames = Array.ConvertAll(pictures, picture => new SKWebpEncoderFrame(picture, TimeSpan.FromSeconds(1.0 / FramesPerSecond)));
            if (!SKWebpEncoder.EncodeAnimated(stream, frames, new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, Quality)))
                throw Fault(source, "the film can't be written");
        }
        Array.ForEach(pictures, picture => picture.Dispose());
        return new ContentEntry(source.Id, ContentKind.Text, file, source.Name);
    }

    private static SKBitmap Draw(SourceFile source, XElement drawing, int number, int count)
    {
        // The same film each time it is built. Neighbouring seeds would begin alike.
        var chance = new Random(unchecked((int)(number * 2654435761L)));
        // Time runs from 0 to just short of 1: the last of 20 frames is at 0.95. A film whose
        // first and last stops are equal thus repeats without showing that pose twice in a row.
        // Elements draw from the one chance in document order, so adding a jump or flicker changes
        // those after it. The root itself is not posed.
        foreach (var element in drawing.Descendants())
            Pose(element, number / (float)count, chance);
        using var svg = new SKSvg();
        using var text = new MemoryStream(Encoding.UTF8.GetBytes(drawing.ToString()));
        if (svg.Load(text) is not { CullRect: { Width: >= 1, Height: >= 1 } area } picture)
            throw Fault(source, "the film has no size: give its root a width and a height");
        var pixels = new SKBitmap(new SKImageInfo((int)area.Width, (int)area.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(pixels);
        canvas.DrawPicture(picture);
        return pixels;
    }

    /// <summary>
    /// SVG applies the rightmost transform first: the element's own, then the turn about the origin
    /// of its parent's coordinates, then jump and move. Another order would swing the shifts around
    /// with the turn.
    /// </summary>
    private static void Pose(XElement element, float time, Random chance)
    {
        var transform = "";
        if (Take(element, "move") is { } move)
            transform += $"translate({Text(Between(move, time))}) ";
        if (Take(element, "jump") is { } jump && Numbers(jump) is [var width, var height])
            transform += $"translate({Text([width * chance.NextSingle(), height * chance.NextSingle()])}) ";
        if (Take(element, "turn") is { } turn)
            transform += $"rotate({Text(Between(turn, time))}) ";
        if (transform.Length > 0)
            element.SetAttributeValue("transform", transform + (string?)element.Attribute("transform"));
        // With 0.2 the opacity lies between 0.8 and 1. It replaces an opacity the element already
        // has.
        if (Take(element, "flicker") is { } flicker)
            element.SetAttributeValue("opacity", Text([1 - Numbers(flicker)[0] * chance.NextSingle()]));
    }

    /// <summary>
    /// Setting an attribute to null removes it, so the renderer gets no motion attributes; an
    /// element without it yields null.
    /// </summary>
    private static string? Take(XElement element, string name)
    {
        var value = (string?)element.Attribute(name);
        element.SetAttributeValue(name, null);
        return value;
    }

    /// <summary>The values at a time from 0 to 1.</summary>
    private static float[] Between(string stops, float time)
    {
        // "0; 8; 0" has two stretches between three stops. At time 0.125 `at` is 0.25, which the
        // easing turns into a share of about 0.16, so the angle is 1.25. The minimum keeps time 1
        // within the last stretch. At least two stops are needed.
        float[][] values = [.. stops.Split(';').Select(Numbers)];
        var at = time * (values.Length - 1);
        var from = Math.Min((int)at, values.Length - 2);
        var share = at - from;
        // They come to rest at each stop.
        share = share * share * (3 - 2 * share);
        return [.. values[from].Zip(values[from + 1], (first, second) => first + (second - first) * share)];
    }

    /// <summary>
    /// The invariant culture keeps the decimal point the same on every machine, here and when the
    /// numbers are written back.
    /// </summary>
    private static float[] Numbers(string text) =>
        [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(number => float.Parse(number, CultureInfo.InvariantCulture))];

    private static string Text(float[] numbers) => string.Join(' ', numbers.Select(number => number.ToString("0.##", CultureInfo.InvariantCulture)));

    private static ContentException Fault(SourceFile source, string message) => new([new ContentError(source.Name, 1, message)]);
}
