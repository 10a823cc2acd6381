using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Game.Tests.Gui;

public sealed class OuterTapTests : WindowTest
{
    private readonly IGuiItem _view;
    private readonly OuterTapFocus _focus;

    public OuterTapTests()
    {
        var template = SceneObject.CreateDormant("Window", isRect: true);
        template.AddComponent<OuterTapFocus>();
        _view = Container.Resolve<IGui>().CreateView(template);
        _view.Show();
        _focus = _view.Instance!.RequireComponent<OuterTapFocus>();
    }

    [Theory]
    [InlineData(15, true)]
    [InlineData(15.01f, false)]
    public void ATapBesideAWindowClosesItButASwipeDoesNot(float distance, bool closes)
    {
        Assert.True(_focus.OuterReleased(new PointerEvent(0) { PressPosition = new Vector2(100, 100), Position = new Vector2(100, 100 + distance) }));
        Assert.Equal(closes ? ViewState.Invisible : ViewState.Visible, _view.State.CurrentValue);
    }

    [Fact]
    public void TapsOnTheHudAndDragsLeaveTheWindowOpen()
    {
        var hud = new SceneObject("Hud");
        Container.AddComponent<Hud>(hud);
        var button = new SceneObject("Button", hud);
        Assert.True(_focus.OuterReleased(new PointerEvent(0) { PressHit = new RaycastHit(button, null, default) }));
        Assert.True(_focus.OuterReleased(new PointerEvent(0) { DragTarget = button }));
        _focus.IsOuterTapForbidden = true;
        Assert.True(_focus.OuterReleased(new PointerEvent(0)));
        Assert.Equal(ViewState.Visible, _view.State.CurrentValue);
    }

    [Fact]
    public void ATapThatClosesTheWindowMayBeKeptFromWhatLiesThere()
    {
        var events = new List<string>();
        _focus.OnOuterTapClosed += () => events.Add("closed");
        _focus.OnOuterReleased += () => events.Add("released");
        _focus.IsOuterTapAvailable = false;
        Assert.False(_focus.OuterPressed(new PointerEvent(0)));
        Assert.False(_focus.OuterReleased(new PointerEvent(0)));
        Assert.Equal(["closed"], events);
        Assert.Equal(ViewState.Invisible, _view.State.CurrentValue);

        _view.Show();
        Assert.True(_focus.OuterReleased(new PointerEvent(0)));
        Assert.Equal(["closed", "closed", "released"], events);
    }
}
