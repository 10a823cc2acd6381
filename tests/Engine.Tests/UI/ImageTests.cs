using System.Globalization;
using Engine.UI;

namespace Engine.Tests;

public class ImageTests
{
    private readonly Stage _stage = new();

    /// <summary>40 × 40 with borders of 10, drawn in the left half of its texture without 4 empty pixels at the left.</summary>
    private readonly Sprite _frame = new()
    {
        Name = "frame",
        Texture = new NullGraphicsDevice().CreateTexture(72, 40, false),
        TextureRect = new Rect(0, 0, 0.5f, 1),
        Size = new Vector2(40),
        Border = new Vector4(10),
        Padding = new Vector4(4, 0, 0, 0),
    };

    [Theory]
    [InlineData(ImageType.Simple, "10 100", "0 0.5")]
    [InlineData(ImageType.Sliced, "4 10 90 100", "0 0.083 0.361 0.5")]
    [InlineData(ImageType.Tiled, "4 10 30 50 70 90 100", "0 0.083 0.361 0.5")]
    public void APictureIsCutIntoPatches(ImageType type, string edges, string textureEdges)
    {
        var image = _stage.Add<Image>(new Rect(0, 0, 100, 60));
        (image.Sprite, image.Type) = (_frame, type);

        Assert.Equal(edges, Distinct(image.Mesh.Vertices.Select(vertex => vertex.Position.X)));
        Assert.Equal(textureEdges, Distinct(image.Mesh.Vertices.Select(vertex => vertex.TextureAt.X)));
        Assert.Equal(100 * 60 - (type == ImageType.Simple ? 600 : 240), Area(image.Mesh), 0.1);
    }

    [Fact]
    public void TilesMayPassBy()
    {
        var image = _stage.Add<Image>(new Rect(0, 0, 100, 60));
        (image.Sprite, image.Type, image.TileShift) = (_frame, ImageType.Tiled, new Vector2(-2.75f, 0));

        Assert.Equal("4 10 25 45 65 85 90 100", Distinct(image.Mesh.Vertices.Select(vertex => vertex.Position.X)));
        Assert.Equal(100 * 60 - 240, Area(image.Mesh), 0.1);
    }

    [Theory]
    [InlineData(FillMethod.Horizontal, 0.25f, false, "10 70", "30 70")]
    [InlineData(FillMethod.Horizontal, 0.25f, true, "90 10", "70 10")]
    [InlineData(FillMethod.Vertical, 0.5f, false, "50 10", "50 60")]
    [InlineData(FillMethod.Radial, 0.25f, false, "75 70", "75 30")]
    [InlineData(FillMethod.Radial, 0.25f, true, "25 70", "75 70")]
    [InlineData(FillMethod.Radial, 0.7f, false, "25 30", "25 70")]
    public void AFilledImageShowsItsShare(FillMethod method, float amount, bool isReversed, string shown, string hidden)
    {
        var image = _stage.Add<Image>(new Rect(0, 0, 100, 100));
        (image.FillMethod, image.FillAmount, image.IsFillReversed) = (method, amount, isReversed);

        Assert.True(Covers(image.Mesh, Point(shown)));
        Assert.False(Covers(image.Mesh, Point(hidden)));
    }

    [Fact]
    public void ASpriteKeepsItsShapeOrGivesItsSize()
    {
        var image = _stage.Add<Image>(new Rect(0, 0, 100, 60));
        image.Sprite = _frame;
        image.KeepsAspect = true;
        Assert.Equal("6 60", Distinct(image.Mesh.Vertices.Select(vertex => vertex.Position.X)));

        image.SetNativeSize();
        Assert.Equal(new Vector2(40), image.Rect.Size);
    }

    private static Vector2 Point(string text) => new(float.Parse(text.Split(' ')[0], CultureInfo.InvariantCulture), float.Parse(text.Split(' ')[1], CultureInfo.InvariantCulture));

    private static string Distinct(IEnumerable<float> values) =>
        string.Join(' ', values.Select(value => MathF.Round(value, 3)).Distinct().Order().Select(value => value.ToString(CultureInfo.InvariantCulture)));

    private static IEnumerable<(Vector2 A, Vector2 B, Vector2 C)> Triangles(Mesh mesh)
    {
        Vector2 At(int corner) => new(mesh.Vertices[mesh.Triangles[corner]].Position.X, mesh.Vertices[mesh.Triangles[corner]].Position.Y);
        for (var i = 0; i < mesh.Triangles.Count; i += 3)
            yield return (At(i), At(i + 1), At(i + 2));
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    private static float Area(Mesh mesh) => Triangles(mesh).Sum(t => MathF.Abs(Cross(t.B - t.A, t.C - t.A)) / 2);

    private static bool Covers(Mesh mesh, Vector2 point) => Triangles(mesh).Any(t =>
        Math.Sign(Cross(t.B - t.A, point - t.A)) == Math.Sign(Cross(t.C - t.B, point - t.B))
        && Math.Sign(Cross(t.C - t.B, point - t.B)) == Math.Sign(Cross(t.A - t.C, point - t.C)));
}
