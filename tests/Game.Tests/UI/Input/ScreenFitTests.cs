using Engine.Injection;
using Engine.UI;
using Game.Tests.Gui;
using Orvat.DeveVudodad.Tutorials.Impl;
using Orvat.Framework.InputModule.Impl;

namespace Game.Tests.InputModule;

public sealed class ScreenFitTests : WindowTest
{
    private static readonly Vector2 Upright = new(720, 1280);
    private static readonly Vector2 Wide = new(1280, 720);

    [Fact]
    public void APanelHasOnePlaceOnEachKindOfScreen()
    {
        var panel = (RectTransform)Create("panel", """
            <Rect size="100 100" pivot="0 0" position="5 5">
              <UIRotator>
                <_portrait anchorMin="0 1" anchorMax="0 1" anchoredPosition="60 -80 0" />
                <_landscape pivot="1 0" anchoredPosition="10 0 0" sizeDelta="300 40" localScale="2 2 1" />
              </UIRotator>
            </Rect>
            """).Transform;
        Assert.Equal((new Vector2(0, 1), new Vector2(60, -80), 1f), (panel.AnchorMin, panel.AnchoredPosition, panel.LocalScale.X));
        Resize(Wide);
        Assert.Equal((new Vector2(0.5f), new Vector2(10, 0), 2f), (panel.AnchorMin, panel.AnchoredPosition, panel.LocalScale.X));
        Assert.Equal(new Rect(-300, 0, 300, 40), panel.Rect);

        var rotator = panel.SceneObject.RequireComponent<UIRotator>();
        panel.AnchoredPosition = new Vector2(33, 0);
        rotator.SaveLandscape();
        Resize(Upright);
        Resize(Wide);
        Assert.Equal(33, panel.AnchoredPosition.X);
    }

    [Fact]
    public void AScreenThatTurnsLeavesTheSizeToWhateverMovesThePanel()
    {
        var parent = Create("bubble", """
            <Rect size="400 400"><Rect name="Panel" scale="0.7"><UIRotator><_landscape sizeDelta="300 40" /></UIRotator></Rect></Rect>
            """);
        var panel = parent.Find("Panel")!.Transform;
        panel.LocalScale = Vector3.One;
        Resize(Wide);
        Resize(Upright);
        Assert.Equal(Vector3.One, panel.LocalScale);
    }

    [Fact]
    public void WhoBreathesKeepsTheShapeThatAnotherScreenGivesThem()
    {
        var breathing = Create("hollin", """
            <Rect scale="0.84">
              <UIRotator><_landscape localScale="0.6 0.6 1" /></UIRotator>
              <LinearAnimatior sizeY="true" sizeYampl="0.008" sizeYfreq="2.4" />
            </Rect>
            """).Transform;
        foreach (var (screen, scale) in new[] { (Upright, 0.84f), (Wide, 0.6f), (Upright, 0.84f) })
        {
            Resize(screen);
            Host.Step(30);
            Assert.Equal(scale, breathing.LocalScale.X);
            Assert.InRange(breathing.LocalScale.Y, scale - 0.009f, scale + 0.009f);
        }
    }

    [Fact]
    public void WhatALessonHasLiftedGoesToItsOtherPlace()
    {
        var window = Create("lifted", """
            <Rect anchors="fill">
              <Rect name="Window" size="600 400"><Rect name="Button" anchors="left" size="100 100" position="60 0"><UIRotator><_landscape anchorMin="1 0" anchorMax="1 0" anchoredPosition="-70 80 0" sizeDelta="100 100" /></UIRotator></Rect></Rect>
              <Rect name="Darkness" anchors="fill" />
            </Rect>
            """);
        var button = window.Find("Window/Button")!;
        var place = LiftedObjectPlace.Lift(button, window.Find("Darkness")!);
        Resize(Wide);
        Host.Step();
        var (seen, size) = (button.Transform.Position, button.Transform.WorldScale);
        window.Find("Window")!.SetActive(false);
        Assert.False(button.IsActive);
        window.Find("Window")!.SetActive(true);
        place.GiveBack();
        Assert.Equal((new Vector3(230, -120, 0), seen), (button.Transform.LocalPosition, button.Transform.Position));
        Assert.Equal((Vector3.One, size), (button.Transform.LocalScale, button.Transform.WorldScale));
    }

    [Fact]
    public void InARowItKeepsThePlaceThatTheRowGivesIt()
    {
        var row = Create("row", """
            <Rect size="300 100">
              <HorizontalLayoutGroup controlsWidth="false" controlsHeight="false" />
              <Rect name="First" size="100 100"><UIRotator><_landscape sizeDelta="100 100" /></UIRotator></Rect>
              <Rect name="Second" size="100 100"><UIRotator><_landscape sizeDelta="100 100" /></UIRotator></Rect>
            </Rect>
            """);
        foreach (var screen in new[] { Upright, Wide, Upright })
        {
            Resize(screen);
            Host.Step();
            Assert.Equal(100, row.Find("Second")!.Transform.LocalPosition.X - row.Find("First")!.Transform.LocalPosition.X, 0.001);
        }
    }

    [Fact]
    public void ElementsAreShownForTheirKindOfScreenUntilTheImposerWasSwitchedOff()
    {
        var panel = Create("imposer", """
            <Rect>
              <UIImposer _containerRectTransform="#Container" _sourceTransformSize="100 200" _otherTransformSize="200 100">
                <_dynamicElements>
                  <Item _elements="#Tall" />
                  <Item _elementsScreenOrientation="landscape" _elements="#Broad" />
                </_dynamicElements>
              </UIImposer>
              <Rect name="Container" /><Rect name="Tall" /><Rect name="Broad" />
            </Rect>
            """);
        Host.Step();
        Assert.Equal((true, false, 200f), Look());
        Resize(Wide);
        Assert.Equal((false, true, 100f), Look());

        var imposer = panel.RequireComponent<UIImposer>();
        imposer.Enabled = false;
        imposer.Enabled = true;
        Resize(Upright);
        Assert.Equal((false, true, 100f), Look());
        imposer.Impose();
        Assert.Equal((true, false, 200f), Look());

        (bool Tall, bool Broad, float Height) Look() =>
            (panel.Find("Tall")!.IsActive, panel.Find("Broad")!.IsActive, ((RectTransform)panel.Find("Container")!.Transform).Size.Y);
    }

    [Fact]
    public void ACameraKeepsWhatItShowsAlongTheShorterSide()
    {
        var camera = Create("camera", "<Object><Camera /><CameraAspectRatioFitter /></Object>").RequireComponent<Camera>();
        Resize(new Vector2(1080, 1920));
        Assert.Equal(640, camera.HalfHeight, 0.01);
        Resize(new Vector2(1920, 1080));
        Assert.Equal(360, camera.HalfHeight);
    }

    [Fact]
    public void ACanvasHasMoreRoomOnLongerScreens()
    {
        var canvas = Create("canvas", """
            <Rect>
              <Canvas />
              <CanvasResolutionController>
                <_minCanvasAspect aspectResolution="1.5" canvasResolution="1080 1920" />
                <_maxCanvasAspect aspectResolution="2" canvasResolution="1080 2340" />
              </CanvasResolutionController>
            </Rect>
            """).RequireComponent<Canvas>();
        foreach (var (screen, height) in new[] { (new Vector2(1000, 1750), 2130), (new Vector2(1300, 1000), 1920), (new Vector2(1000, 2400), 2340) })
        {
            Resize(screen);
            Assert.Equal(new Vector2(1080, height), canvas.ReferenceResolution);
        }
    }

    [Theory]
    [InlineData(1.3f, 1, 0.8f)]
    [InlineData(1.75f, 0.8f, 0.7f)]
    [InlineData(2.5f, 0.6f, 0.6f)]
    public void AThingHasASizeForEachShapeOfScreen(float aspect, float stepped, float interpolated)
    {
        const string Sizes = """<_aspectScale><Item key="1.5" value="0.8 0.8 1" /><Item key="2" value="0.6 0.6 1" /></_aspectScale>""";
        var things = Create("things", $"""
            <Object><Object name="Stepped"><TransformScaler>{Sizes}</TransformScaler></Object><Object name="Smooth"><TransformScaler _interpolateScale="true">{Sizes}</TransformScaler></Object></Object>
            """);
        foreach (var screen in new[] { new Vector2(1000, 1000 * aspect), new Vector2(1000 * aspect, 1000) })
        {
            Resize(screen);
            Assert.Equal(stepped, things.Find("Stepped")!.Transform.LocalScale.X, 0.001f);
            Assert.Equal(interpolated, things.Find("Smooth")!.Transform.LocalScale.X, 0.001f);
        }
    }

    [Fact]
    public void APanelFitsTheSafePartOfListedModels()
    {
        Device.Model = "Slate 5";
        Read<SafeCanvasConfig>("devices", """
            <SafeCanvasConfig>
              <_deviceOverrideSafeAreas>
                <Item models="Slate 4, Slate 5" area="0 44 375 734" />
                <Item models="Slate 5" area="0 0 1 1" />
              </_deviceOverrideSafeAreas>
            </SafeCanvasConfig>
            """);
        var container = new Container(Container);
        container.Bind<InputResourcesProvider>().ToInstance(
            Read<InputResourcesProvider>("resources", "<InputResourcesProvider _safeCanvasConfig=\"devices\" />"));
        Resize(new Vector2(375, 812));
        var panel = (RectTransform)container.Create(Read("safe", "<Rect anchors=\"fill\"><SafeCanvas /></Rect>")).Transform;
        Host.Step();
        Assert.Equal((new Vector2(0, 44 / 812f), new Vector2(1, 778 / 812f)), (panel.AnchorMin, panel.AnchorMax));
        Resize(new Vector2(812, 375));
        Assert.Equal(1 - 778 / 812f, panel.AnchorMin.X, 0.001);
        Assert.Equal(1 - 44 / 812f, panel.AnchorMax.X, 0.001);
        panel.SceneObject.RequireComponent<SafeCanvas>().ResetCanvas();
        Assert.Equal(Vector2.Zero, panel.AnchorMin);
    }

    [Theory]
    [InlineData("windows/question", 640, 461)]
    [InlineData("windows/leaders", 860, 619)]
    public void AllWindowsHaveOneScaleOnAWideScreen(string window, float upright, float wide)
    {
        _ = Open<string>(window);
        Assert.Equal(upright, HeightOnScreen(), 1f);
        Resize(Wide);
        Assert.Equal(wide, HeightOnScreen(), 1f);

        float HeightOnScreen()
        {
            var shown = Stack.CurrentGuiItem.CurrentValue!.Instance!;
            return ((RectTransform)shown.Transform).Size.Y * shown.GetComponentInParents<Canvas>()!.ScaleFactor;
        }
    }

    private void Resize(Vector2 size)
    {
        Screen.Resize(size);
        Host.Step();
    }
}
