using Engine.UI;

namespace Engine.Tests;

public class EventTests
{
    private readonly Stage _stage = new();
    private readonly List<string> _calls = [];

    [Fact]
    public void AButtonTellsItsListenersInOrderAndOnlyForATapThatEndsOnIt()
    {
        var button = AddButton(new Rect(100, 100, 100, 100));
        Action first = () => _calls.Add("first");
        button.Clicked += first;
        button.Clicked += () => _calls.Add("second");

        _stage.Player.Tap(new Vector2(150, 150));
        Assert.Equal(["first", "second"], _calls);

        _calls.Clear();
        _stage.Player.Down(new Vector2(150, 150));
        Assert.Equal(ControlState.Pressed, button.State);
        _stage.Player.Move(new Vector2(400, 400));
        _stage.Player.Up();
        _stage.Player.Tap(new Vector2(150, 150), MouseButton.Right);
        Assert.Empty(_calls);
        Assert.Equal(ControlState.Hovered, button.State);

        button.Clicked -= first;
        _stage.Player.Press(Key.Enter);
        Assert.Equal(["second"], _calls);
        // Many try that for the whole screen.
        _stage.Player.Press(Key.Enter, 1, Key.LeftAlt);
        Assert.Equal(["second"], _calls);
        var cover = _stage.Add<Image>(new Rect(0, 0, 500, 500));
        _stage.Player.Press(Key.Enter);
        Assert.Equal(["second"], _calls);
        cover.SceneObject.SetActive(false);
        button.SceneObject.AddComponent<CanvasGroup>().Interactable = false;
        _stage.Player.Tap(new Vector2(150, 150));
        Assert.Equal(["second"], _calls);
        Assert.Equal(ControlState.Disabled, button.State);
    }

    [Fact]
    public void AStillFingerClicksWhatItPressedAlsoWhenThatMovesOn()
    {
        var button = AddButton(new Rect(100, 100, 100, 100));
        button.Clicked += () => _calls.Add("clicked");
        _stage.Player.Down(new Vector2(150, 150));
        button.Transform.Position += new Vector3(300, 0, 0);
        _stage.Player.Up();
        Assert.Equal(["clicked"], _calls);
    }

    [Fact]
    public void ArrowsLeadToTheNearestButtonThatIsNotCovered()
    {
        var start = AddButton(new Rect(100, 300, 100, 100));
        var below = AddButton(new Rect(130, 100, 100, 100));
        var beside = AddButton(new Rect(400, 320, 100, 100));
        AddButton(new Rect(250, 300, 100, 100));
        _stage.Add<Image>(new Rect(240, 280, 120, 140));
        start.Select();
        Assert.NotEqual(ControlState.Selected, start.State);
        _stage.Player.Press(Key.Right);
        Assert.Equal(ControlState.Selected, beside.State);
        _stage.Player.Press(Key.Left);
        _stage.Player.Press(Key.Down);
        Assert.True(below.IsSelected);
        _stage.Player.Press(Key.Down);
        Assert.True(below.IsSelected);
    }

    [Fact]
    public void TheFrontMostGraphicTakesTheTapUnlessItLetsItThrough()
    {
        var behind = AddButton(new Rect(100, 100, 100, 100));
        behind.Clicked += () => _calls.Add("behind");
        var cover = _stage.Add<Image>(new Rect(0, 0, 300, 300));
        _stage.Player.Tap(new Vector2(150, 150));
        Assert.Empty(_calls);
        Assert.True(EventSystem.IsPointerOverInterface());

        cover.IsRaycastTarget = false;
        _stage.Player.Tap(new Vector2(150, 150));
        cover.IsRaycastTarget = true;
        cover.SceneObject.AddComponent<CanvasGroup>().BlocksRaycasts = false;
        _stage.Player.Tap(new Vector2(150, 150));
        Assert.Equal(["behind", "behind"], _calls);

        var popUp = new SceneObject("Pop-up", isRect: true).AddComponent<Canvas>();
        popUp.SortingOrder = 1;
        Stage.Step();
        _stage.Add<Image>(new Rect(0, 0, 300, 300), popUp.SceneObject);
        _stage.Player.Tap(new Vector2(150, 150));
        Assert.Equal(2, _calls.Count);
    }

    [Fact]
    public void ADragBeginsBeyondTheThresholdAndTakesTheClickFromWhatWasPressed()
    {
        var area = _stage.Add<Recorder>(new Rect(0, 0, 500, 500));
        area.Calls = _calls;
        area.SceneObject.AddComponent<Image>();
        var button = AddButton(new Rect(100, 100, 200, 200), area.SceneObject);
        button.Clicked += () => _calls.Add("click");

        _stage.Player.Drag(new Vector2(150, 150), new Vector2(156, 150), frames: 3);
        Assert.Equal(["enter", "prepare", "click"], _calls);

        _calls.Clear();
        _stage.Player.Drag(new Vector2(150, 150), new Vector2(180, 150), frames: 3);
        Assert.Equal(["prepare", "begin 160", "drag", "drag", "drag", "drop", "end"], _calls);
    }

    [Fact]
    public void WhileInputIsOffNothingIsToldAndAPressLeftOverIsNoClickLater()
    {
        var button = AddButton(new Rect(100, 100, 100, 100));
        button.Clicked += () => _calls.Add("click");
        _stage.Player.Down(new Vector2(150, 150));
        Input.IsEnabled = false;
        _stage.Player.Up();
        _stage.Player.Tap(new Vector2(150, 150));
        Input.IsEnabled = true;
        Stage.Step();
        Assert.Empty(_calls);
        Assert.Equal(ControlState.Hovered, button.State);

        _stage.Player.Tap(new Vector2(150, 150));
        Assert.Equal(["click"], _calls);
    }

    /// <summary>A window may close while its pages are swiped.</summary>
    [Theory]
    [InlineData(false, "drop")]
    [InlineData(true, "")]
    public void WhatIsGoneIsNotDropped(bool isGone, string answer)
    {
        var area = _stage.Add<Recorder>(new Rect(0, 0, 500, 500));
        area.SceneObject.AddComponent<Image>();
        var page = _stage.Add<Recorder>(new Rect(100, 100, 100, 100), area.SceneObject);
        page.SceneObject.AddComponent<Image>();
        _stage.Player.Down(new Vector2(150, 150));
        _stage.Player.Move(new Vector2(300, 300));
        _stage.Player.Move(new Vector2(400, 400));
        area.Calls = _calls;
        if (isGone)
            page.SceneObject.Destroy();
        Stage.Step();
        _stage.Player.Up();
        Assert.Equal(answer, string.Concat(_calls));
    }

    [Fact]
    public void AFingerIsNeverAlsoTheMouse()
    {
        var button = AddButton(new Rect(100, 100, 100, 100));
        button.Clicked += () => _calls.Add("click");
        var point = new Vector2(150, 150);
        _stage.Player.MousePosition = point;
        _stage.Player.Touch(new Touch(0, point, TouchPhase.Began));
        Assert.Equal([new PointerState(0, point, true, true, false)], Input.Pointers);
        Assert.True(EventSystem.IsPointerOverInterface(0));
        _stage.Player.Touch(new Touch(0, point, TouchPhase.Ended));
        Assert.Equal(["click"], _calls);
    }

    [Fact]
    public void ScenePartsGetThePointerWhereNoInterfaceIs()
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.SceneObject.AddComponent<ColliderPicker>();
        var house = new SceneObject("House") { Layer = "uiShadow" };
        house.AddComponent<BoxCollider>().Size = new Vector2(2);
        house.AddComponent<Recorder>().Calls = _calls;
        _stage.Player.Move(Screen.Size / 2);
        Assert.Equal(["enter"], _calls);
        Assert.False(EventSystem.IsPointerOverInterface());
        Assert.True(Collider.IsAnyAt(new Vector2(0.9f), "uiShadow"));
        Assert.False(Collider.IsAnyAt(new Vector2(1.1f), "uiShadow"));
        Assert.False(Collider.IsAnyAt(Vector2.Zero, "board"));

        _stage.Add<Image>(new Rect(0, 0, 720, 1280));
        Stage.Step();
        Assert.Equal(["enter", "exit"], _calls);
    }

    [Fact]
    public void OnlyTheLeftButtonClicks()
    {
        new SceneObject("Camera").AddComponent<Camera>().SceneObject.AddComponent<ColliderPicker>();
        var house = new SceneObject("House");
        house.AddComponent<BoxCollider>().Size = new Vector2(2);
        house.AddComponent<Bell>().Calls = _calls;
        foreach (var button in Enum.GetValues<MouseButton>())
            _stage.Player.Tap(Screen.Size / 2, button);
        Assert.Equal(["Left"], _calls);
    }

    [Fact]
    public void SlidersAndTogglesFollowTheFinger()
    {
        var slider = _stage.Add<Slider>(new Rect(100, 100, 200, 20));
        slider.SceneObject.AddComponent<Image>();
        (slider.Max, slider.IsWhole) = (10, true);
        slider.Changed += value => _calls.Add($"{value}");
        _stage.Player.Drag(new Vector2(160, 110), new Vector2(900, 110), frames: 1);
        _stage.Player.Press(Key.Left);
        Assert.Equal(["3", "10", "9"], _calls);

        var group = _stage.Root.AddComponent<ToggleGroup>();
        var a = _stage.Add<Toggle>(new Rect(0, 200, 50, 50));
        var b = _stage.Add<Toggle>(new Rect(50, 200, 50, 50));
        b.SceneObject.AddComponent<Image>();
        (a.Group, b.Group, a.IsOn) = (group, group, true);
        _stage.Player.Tap(new Vector2(75, 225));
        Assert.Equal((false, true), (a.IsOn, b.IsOn));
        _stage.Player.Tap(new Vector2(75, 225));
        Assert.True(b.IsOn);
    }

    private Button AddButton(Rect at, SceneObject? parent = null)
    {
        var button = _stage.Add<Button>(at, parent, "Button");
        button.SceneObject.AddComponent<Image>();
        return button;
    }

    private sealed class Bell : Component, IPointerClick
    {
        public List<string> Calls { get; set; } = [];

        public void OnPointerClick(PointerEvent what) => Calls.Add($"{what.Button}");
    }

    private sealed class Recorder : Component, IPointerEnter, IPointerExit, IDragPrepare, IDragBegin, IDrag, IDragEnd, IDrop
    {
        public List<string> Calls { get; set; } = [];

        public void OnPointerEnter(PointerEvent what) => Calls.Add("enter");

        public void OnPointerExit(PointerEvent what) => Calls.Add("exit");

        public void OnDragPrepare(PointerEvent what) => Calls.Add("prepare");

        public void OnDragBegin(PointerEvent what) => Calls.Add($"begin {what.Position.X}");

        public void OnDrag(PointerEvent what) => Calls.Add("drag");

        public void OnDragEnd(PointerEvent what) => Calls.Add("end");

        public void OnDrop(PointerEvent what) => Calls.Add("drop");
    }
}
