using Game.Tests.Gui;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Game.Tests.Widgets;

public sealed class HoleTests : WindowTest
{
    public static TheoryData<string, Vector2[], string> Contours => new()
    {
        { "an ellipse", HoleContours.CreateEllipse(0, 0, 2, 4, 0, 4), "2,0 0,1 -2,0 0,-1" },
        { "a turned ellipse", HoleContours.CreateEllipse(5, 0, 2, 4, 90, 4), "5,2 4,0 5,-2 6,0" },
        { "a circle", HoleContours.CreateRound(0, 0, 1, 0, 360, 4), "1,0 0,1 -1,0 0,-1" },
        { "an arc backwards", HoleContours.CreateRound(0, 0, 1, 90, 0, 2), "0,1 -0.71,0.71" },
        { "a rectangle", HoleContours.CreateRectangle(0, 0, 2, 4), "-2,-1 2,-1 2,1 -2,1" },
        { "round corners", HoleContours.CreateRectangleRoundedCorners(0, 0, 4, 4, 1, 7), "2,1 -1,2 -2,-1 1,-2" },
    };

    [Theory, MemberData(nameof(Contours))]
    public void HolesHaveTheirOutlines(string what, Vector2[] contour, string expected) =>
        Assert.Equal($"{what}: {expected}", $"{what}: {Write(contour)}");

    [Theory]
    [InlineData("ellipse", "60,0 10,25 -40,0 10,-25")]
    [InlineData("rectangle", "-50,-25 50,-25 50,25 -50,25")]
    public void AHoleFollowsItsTarget(string figure, string expected)
    {
        var canvas = Create("screen", $"""
            <Rect><Engine.UI.Canvas mode="camera" />
              <Rect name="Shadow"><RectBasedHoleFigure targetRect="#Target" figure="{figure}" offsetCenter="10 0" offsetSize="20 10" _points="4" /></Rect>
              <Rect name="Target" size="80 40" />
            </Rect>
            """);
        Host.Step();
        var hole = canvas.Find("Shadow")!.GetComponent<RectBasedHoleFigure>()!;
        Assert.Equal(expected, Write([.. hole.GetContourPoints().Select(Vector2.Round)]));

        hole.IsVisible = false;
        Assert.Empty(hole.GetContourPoints());
        (hole.IsVisible, hole.TargetRect) = (true, null);
        Assert.Empty(hole.GetContourPoints());
        Assert.Contains(Host.LogLines, line => line.EndsWith("One of the rectTransfom targets is null"));
    }

    [Theory]
    [InlineData(LineStyle.Full, "1,1 -1,-1 11,-1 9,1")]
    [InlineData(LineStyle.BottomSide, "0,0 -1,-1 11,-1 10,0")]
    public void TheLinesOfASquareMeetAtItsCorners(LineStyle style, string firstPiece)
    {
        Vector2[] square = [new(0, 0), new(10, 0), new(10, 10), new(0, 10)];
        var line = LineDataGenerator.GenerateMeshData(new LineBuildingData(true, 2, square, Color.White, style, UVType.Full));
        Assert.Equal((16, 24), (line.Vertices.Length, line.Triangles.Length));
        var corners = line.Vertices[..4].Select(corner => new Vector2(corner.X, corner.Y)).ToArray();
        Assert.Equal(firstPiece.Split(' ').Order(), corners.Select(corner => Write([corner])).Order());
    }

    [Fact]
    public void AnOpenLineHasNoJointAtItsEnd()
    {
        var line = LineDataGenerator.GenerateMeshData(
            new LineBuildingData(false, 2, [new(0, 0), new(10, 0), new(20, 0)], Color.White, LineStyle.Full, UVType.Middle));
        Assert.Equal("0,-1 0,1 10,1 10,-1 10,-1 10,1 20,1 20,-1", Write([.. line.Vertices.Select(corner => new Vector2(corner.X, corner.Y))]));
        Assert.Empty(LineDataGenerator.GenerateMeshData(new LineBuildingData(false, 2, [new(0, 0)], Color.White, LineStyle.Full, UVType.Middle)).Vertices);
    }

    private static string Write(Vector2[] points) =>
        string.Join(' ', points.Select(point => FormattableString.Invariant($"{point.X + 0.0001f:0.##},{point.Y + 0.0001f:0.##}")));
}
