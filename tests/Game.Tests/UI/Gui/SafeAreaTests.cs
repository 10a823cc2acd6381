using Engine.UI;

namespace Game.Tests.Gui;

public sealed class SafeAreaTests : WindowTest
{
    private readonly SceneObject _canvas = new("Canvas", isRect: true);

    public SafeAreaTests()
    {
        _canvas.AddComponent<Canvas>().ReferenceResolution = new Vector2(360, 640);
        Host.Step();
    }

    [Theory]
    [InlineData("", 0.05f, 0.1f, 0.9f, 0.95f)]
    [InlineData("_conformX=\"false\"", 0, 0.1f, 1, 0.95f)]
    [InlineData("_mode=\"snapVertical\"", 0.5f, 0.1f, 0.5f, 0.95f)]
    [InlineData("_mode=\"snapBoth\" _conformX=\"false\"", 0.05f, 0.1f, 0.9f, 0.95f)]
    public void APanelMovesItsAnchorsIntoTheSafeArea(string fields, float left, float bottom, float right, float top)
    {
        var panel = Add($"<Rect><ScreenSafeAreaLayout {fields} /></Rect>");
        Screen.Insets = new Vector4(36, 128, 72, 64);
        Host.Step();
        Assert.Equal(new Vector4(left, bottom, right, top), new Vector4(panel.AnchorMin, panel.AnchorMax.X, panel.AnchorMax.Y), (a, b) => Vector4.Distance(a, b) < 0.001f);
    }

    [Fact]
    public void APanelThatTurnsWithTheScreenStaysClear()
    {
        var panel = Add("""
            <Rect>
              <UIRotator><_portrait anchorMin="0 0" anchorMax="1 1" /><_landscape anchorMin="0.5 0" anchorMax="1 1" /></UIRotator>
              <ScreenSafeAreaLayout _mode="snapVertical" />
            </Rect>
            """);
        Screen.Insets = new Vector4(0, 0, 0, 64);
        foreach (var (size, left) in ((Vector2, float)[])[(new(1280, 640), 0.5f), (new(640, 1280), 0), (new(1280, 640), 0.5f)])
        {
            Screen.Resize(size);
            Host.Step(2);
            Assert.Equal((left, 1 - 64 / size.Y), (panel.AnchorMin.X, panel.AnchorMax.Y));
        }
    }

    /// <summary>A notch takes 100 pixels of 1280, so as much stays free below.</summary>
    [Fact]
    public void AWindowFitsBesideANotch()
    {
        Open<string>("windows/question");
        Host.Step(30);
        var canvas = Stack.CurrentGuiItem.CurrentValue!.Instance!.GetComponentInParents<Canvas>()!;
        Assert.Equal(1, canvas.ScaleFactor);
        Screen.Insets = new Vector4(0, 0, 0, 100);
        Host.Step(2);
        Assert.Equal(1080 / 1280f, canvas.ScaleFactor, 0.001f);
    }

    [Fact]
    public void APanelIsShiftedByWhatIsCutOffOnItsSide()
    {
        var panel = Add("<Rect size=\"10 10\" anchors=\"left\" position=\"20 0\"><ScreenSafeAreaOffset /></Rect>");
        Screen.Insets = new Vector4(40, 0, 0, 100);
        Host.Step();
        Assert.Equal(new Vector2(40, -50), panel.AnchoredPosition);

        // In the middle nothing is cut off sideways.
        panel.AnchorMin = panel.AnchorMax = new Vector2(0.5f);
        Host.Step();
        Assert.Equal(new Vector2(20, -50), panel.AnchoredPosition);

        Screen.Insets = default;
        Host.Step();
        Assert.Equal(new Vector2(20, 0), panel.AnchoredPosition);
    }

    private RectTransform Add(string text) => (RectTransform)Container.Create(Read("panel", text), _canvas).Transform;
}
