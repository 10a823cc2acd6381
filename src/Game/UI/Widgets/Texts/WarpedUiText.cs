/*
 * Moves the corners of a text's mesh so that its letters follow a curve. Apply measures the text's
 * width, then lifts and turns each letter around its foot on the baseline, by the curve's height
 * and slope there. A new scale, enabling and disabling mark the text stale, because its mesh was
 * made under the old state.
 */
using System.Runtime.InteropServices;
using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Bends the text beside it along a curve; each letter keeps its shape and turns with the line.</summary>
public sealed class WarpedUiText : Component, IMeshEffect
{
    /// <summary>The curve is drawn in tens of reference pixels.</summary>
    private const float Unit = 10;

    /// <summary>Over the text's width, from 0 to 1.</summary>
    [Authored] private Curve _vertexCurve = Curve.Parse("0 0; 0.25 2; 0.5 0; 0.75 2; 1 0");
    [Authored] private float _curveScale = 1;

    public float CurveScale
    {
        get => _curveScale;
        set
        {
            _curveScale = value;
            GetComponent<Text>()?.MarkStale();
        }
    }

    public void Apply(Graphic graphic, Mesh mesh)
    {
        if (graphic is not Text text || mesh.Vertices.Count == 0)
            return;
        // The span reaches into the list itself, so writing to it changes the mesh. The list must
        // not grow or shrink meanwhile.
        var vertices = CollectionsMarshal.AsSpan(mesh.Vertices);
        // The width has to be known before the first letter moves, as the loop below overwrites
        // the positions it is measured from.
        var (min, max) = (float.PositiveInfinity, float.NegativeInfinity);
        foreach (ref readonly var vertex in vertices)
            (min, max) = (MathF.Min(min, vertex.Position.X), MathF.Max(max, vertex.Position.X));
        var width = max - min;
        if (width <= 0)
            return;
        // Each letter is a rectangle of four corners, and stands on the text's line.
        var baseline = GetBaseline(text);
        for (var i = 0; i + 3 < vertices.Length; i += 4)
        {
            // Corners i and i + 2 lie across from each other, so the mean of their X is the
            // letter's middle.
            var foot = new Vector2((vertices[i].Position.X + vertices[i + 2].Position.X) / 2, baseline);
            var share = (foot.X - min) / width;
            var height = GetHeight(share);
            // The slope comes from two points very close together. At length 1 the tangent holds
            // the cosine and sine of the angle, so the turning below doesn't stretch the letter.
            var tangent = Vector2.Normalize(new Vector2(0.0001f * width, GetHeight(share + 0.0001f) - height));
            for (var corner = i; corner < i + 4; corner++)
            {
                var at = vertices[corner].Position;
                var arm = new Vector2(at.X, at.Y) - foot;
                var turned = new Vector2(arm.X * tangent.X - arm.Y * tangent.Y, arm.X * tangent.Y + arm.Y * tangent.X);
                vertices[corner].Position = new Vector3(foot + turned + new Vector2(0, height), at.Z);
            }
        }
    }

    protected override void OnEnable() => GetComponent<Text>()?.MarkStale();

    protected override void OnDisable() => GetComponent<Text>().OrNone()?.MarkStale();

    private static float GetBaseline(Text text)
    {
        var layout = text.Layout;
        // The text block is taken as centred in its rectangle: half its height up from the middle
        // is its top, and the first baseline lies below that. With the centre at 0, a height of 40
        // and a baseline of 30 it is 20 - 30 = -10.
        return layout.Lines.Count == 0 ? 0 : text.Rect.Rect.Center.Y + layout.Size.Y / 2 - layout.Lines[0].Baseline;
    }

    /// <summary>
    /// With scale 1, a curve value of 2 lifts a letter by 2 * 1 * 10 = 20.
    /// </summary>
    private float GetHeight(float share) => _vertexCurve.At(Math.Clamp(share, 0, 1)) * _curveScale * Unit;
}
