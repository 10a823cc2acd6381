using Engine.UI;

namespace Engine.Tests;

public class LayoutTests
{
    private readonly Stage _stage = new();

    [Theory]
    [InlineData(720, 1280, 1, 720, 1280)]
    [InlineData(1440, 2560, 2, 720, 1280)]
    [InlineData(1280, 720, 0.5625, 2275.5557, 1280)]
    public void TheCanvasFitsItsReferenceResolutionToTheScreen(int width, int height, float factor, float canvasWidth, float canvasHeight)
    {
        Screen.Resize(new Vector2(width, height));
        Stage.Step();

        var rect = (RectTransform)_stage.Root.Transform;
        Assert.Equal(factor, _stage.Canvas.ScaleFactor);
        Assert.Equal(canvasWidth, rect.Size.X, 0.01);
        Assert.Equal(canvasHeight, rect.Size.Y, 0.01);
        Assert.Equal(new Rect(0, 0, width, height), Round(rect.WorldBounds()));
    }

    [Fact]
    public void ATextThatSizesItselfTearsNoWord()
    {
        var text = _stage.Add<Text>(new Rect(0, 0, 100, 200));
        (text.Value, text.Size, text.IsAutoSized) = ("unbreakable", 40, true);
        Assert.Single(text.Layout.Lines);
        Assert.InRange(text.FittedSize, 14, 20);
    }

    [Fact]
    public void ACameraCanvasFillsItsCamerasViewInTheWorld()
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(3, -2, -10);
        _stage.Canvas.Camera = camera;
        _stage.Canvas.Mode = CanvasMode.Camera;
        Stage.Step();

        var corner = camera.ScreenToWorld(Vector2.Zero);
        var bounds = ((RectTransform)_stage.Root.Transform).WorldBounds();
        Assert.Equal(corner.X, bounds.X, 0.001);
        Assert.Equal(corner.Y, bounds.Y, 0.001);

        var image = _stage.Add<Image>(new Rect(100, 200, 50, 50));
        Assert.Same(image, EventSystem.Raycast(new Vector2(110, 210)).Graphic);
    }

    [Fact]
    public void ARowSharesItsRoomByWhatChildrenAskFor()
    {
        var row = _stage.Add<HorizontalLayoutGroup>(new Rect(0, 0, 500, 100));
        row.Padding = new Vector4(10, 5, 20, 15);
        row.Spacing = 10;
        var kept = AddElement(row, preferred: 100, flexible: 0);
        var one = AddElement(row, preferred: 50, flexible: 1);
        var two = AddElement(row, preferred: 50, flexible: 2);
        Stage.Step();

        // 500 less padding, spacing and 200 preferred leaves 250 for three shares.
        Assert.Equal([(10, 100), (120, 133), (263, 217)], Columns(kept, one, two));
        Assert.Equal(80, kept.Size.Y);
        Assert.Equal(5, kept.WorldBounds().Y, 0.01);

        row.Rect.SetSize(new Vector2(150, 100));
        Stage.Step();
        Assert.Equal([(10, 50), (70, 25), (105, 25)], Columns(kept, one, two));

        two.SceneObject.SetActive(false);
        Stage.Step();
        Assert.Equal([(10, 73), (93, 37)], Columns(kept, one));
    }

    [Theory]
    [InlineData(LayoutAlignment.UpperLeft, 0, 60)]
    [InlineData(LayoutAlignment.MiddleCenter, 130, 30)]
    [InlineData(LayoutAlignment.LowerRight, 260, 0)]
    public void ChildrenThatKeepTheirSizeAreAligned(LayoutAlignment alignment, float x, float y)
    {
        var row = _stage.Add<HorizontalLayoutGroup>(new Rect(0, 0, 300, 100));
        (row.ControlsWidth, row.ControlsHeight, row.Alignment) = (false, false, alignment);
        var child = _stage.Add<Image>(new Rect(7, 7, 40, 40), row.SceneObject);
        Stage.Step();

        Assert.Equal(new Rect(x, y, 40, 40), Round(child.Rect.WorldBounds()));
    }

    /// <summary>Whoever has waited for one of its last phases changes things after the late updates.</summary>
    [Fact]
    public void WhatTakesAnothersPlaceAtAFramesEndStandsThereBeforeItIsDrawn()
    {
        var row = _stage.Add<HorizontalLayoutGroup>(new Rect(0, 0, 300, 100));
        var old = AddElement(row, preferred: 100, flexible: 0);
        RectTransform? next = null;
        Stage.Step();
        Replace().Forget();
        Stage.Step();

        Assert.False(old.Exists());
        Assert.Equal([(0, 60)], Columns(next!));

        async ValueTask Replace()
        {
            await Wait.FrameEnd();
            old.SceneObject.Destroy();
            next = AddElement(row, preferred: 60, flexible: 0);
        }
    }

    /// <summary>In a room of 300 × 100.</summary>
    [Theory]
    [InlineData(AspectMode.FitInParent, 2, 200, 100)]
    [InlineData(AspectMode.CoverParent, 2, 300, 150)]
    [InlineData(AspectMode.LimitWidth, 2, 200, 100)]
    [InlineData(AspectMode.LimitWidth, 4, 300, 100)]
    public void AProportionIsKept(AspectMode mode, float ratio, float width, float height)
    {
        var room = _stage.Add<Image>(new Rect(0, 0, 300, 100));
        var fitter = _stage.Add<AspectRatioFitter>(new Rect(0, 0, 40, 40), room.SceneObject);
        (fitter.Ratio, fitter.Mode) = (ratio, mode);
        Stage.Step();

        Assert.Equal(new Vector2(width, height), ((RectTransform)fitter.Transform).Size);
    }

    [Fact]
    public void AFittedColumnGrowsWithAGridInsideIt()
    {
        var column = _stage.Add<VerticalLayoutGroup>(new Rect(0, 0, 230, 10));
        column.Spacing = 20;
        column.SceneObject.AddComponent<ContentSizeFitter>().Vertical = FitMode.Preferred;
        AddElement(column, preferred: 30, flexible: 0);
        var grid = new SceneObject("Grid", column.SceneObject, isRect: true).AddComponent<GridLayoutGroup>();
        (grid.CellSize, grid.Spacing) = (new Vector2(70, 50), new Vector2(10, 10));
        for (var i = 0; i < 5; i++)
            _stage.Add<Image>(default, grid.SceneObject);
        column.RebuildNow();

        // Three cells of 70 with gaps of 10 fill 230 exactly.
        Assert.Equal(30 + 20 + 110, column.Rect.Size.Y);
        var last = (RectTransform)grid.SceneObject.Children[4].Transform;
        Assert.Equal(new Vector2(80, -110), Round(last.WorldBounds()).Min - Round(column.Rect.WorldBounds()).Min - new Vector2(0, 110));
    }

    /// <summary>Whoever moves its elements by hand would have it vanish under them.</summary>
    [Fact]
    public void AFittedRowKeepsItsSizeWhileItsLayoutIsOff()
    {
        var row = _stage.Add<HorizontalLayoutGroup>(new Rect(0, 0, 10, 100));
        row.SceneObject.AddComponent<ContentSizeFitter>().Horizontal = FitMode.Preferred;
        AddElement(row, preferred: 70, flexible: 0);
        Stage.Step();
        row.Enabled = false;
        Stage.Step();
        Assert.Equal(70, row.Rect.Size.X);
    }

    [Fact]
    public void ALastLineMayStandInTheMiddle()
    {
        var grid = _stage.Add<GridLayoutGroup>(new Rect(0, 0, 230, 110));
        (grid.CellSize, grid.Spacing, grid.CentersLastLine) = (new Vector2(70, 50), new Vector2(10, 10), true);
        for (var i = 0; i < 5; i++)
            _stage.Add<Image>(default, grid.SceneObject);
        grid.RebuildNow();
        Assert.Equal([0, 80, 160, 40, 120], grid.SceneObject.Children.Select(child => Round(((RectTransform)child.Transform).WorldBounds()).X));
    }

    [Fact]
    public void AFrameAtRestLaysOutNothingAndAllocatesNothing()
    {
        var row = _stage.Add<HorizontalLayoutGroup>(new Rect(0, 0, 300, 100));
        for (var i = 0; i < 10; i++)
            _stage.Add<Button>(new Rect(0, 0, 30, 30), row.SceneObject).SceneObject.AddComponent<Image>();
        Stage.Step(100);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Stage.Step(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static RectTransform AddElement(LayoutGroup group, float preferred, float flexible)
    {
        var added = new SceneObject("Element", group.SceneObject, isRect: true);
        var element = added.AddComponent<LayoutElement>();
        (element.MinWidth, element.PreferredWidth, element.PreferredHeight) = (0, preferred, preferred);
        (element.FlexibleWidth, element.FlexibleHeight) = (flexible, 1);
        return (RectTransform)added.Transform;
    }

    private static IEnumerable<(int X, int Width)> Columns(params RectTransform[] rects) =>
        rects.Select(rect => Round(rect.WorldBounds())).Select(rect => ((int)rect.X, (int)rect.Width));

    private static Rect Round(Rect rect) => new(MathF.Round(rect.X), MathF.Round(rect.Y), MathF.Round(rect.Width), MathF.Round(rect.Height));
}
