using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule;

namespace Game.Tests.Gui;

public sealed class HudObjectTests : WindowTest
{
    private readonly HudManager _manager;
    private readonly SceneObject _row;

    public HudObjectTests()
    {
        _manager = Container.Resolve<HudManager>();
        _row = Create("row", """
            <Rect>
              <HorizontalLayoutGroup />
              <Rect name="One"><NamedHudObject _viewId="1" _showHideOnChange="true" /></Rect>
              <Rect name="Two"><Button /><NamedHudObject _viewId="2" _showHideOnChange="true" /><HudObjectTapController /></Rect>
              <Rect name="Three"><NamedHudObject _viewId="3" _showHideOnChange="true" /></Rect>
            </Rect>
            """);
        Host.Step();
    }

    [Fact]
    public void ObjectsLeaveTheRowAndComeBackToTheirPlaces()
    {
        var two = _row.Find("Two")!;
        Publish(new() { HudElementId = 1 }, new() { HudElementId = 3 });
        Assert.Equal(["One", "Three"], Names());
        Assert.False(two.IsActive);

        Publish(new HudVisibleViewData { HudElementId = 2, IsUntouchableElement = true });
        Assert.Equal(["Two"], Names());
        Assert.False(two.RequireComponent<Button>().Interactable);

        _manager.SetVisibleHudObjects(null);
        Assert.Equal(["One", "Two", "Three"], Names());
        Assert.True(two.RequireComponent<Button>().Interactable);

        Publish();
        Assert.Empty(Names());
    }

    [Theory]
    [InlineData("Start")]
    [InlineData("Enable")]
    public void TheFocusedScreenDecides(string invokeTime)
    {
        var screen = Create("screen", $"""
            <Object active="false">
              <HudVisibleController _invokeTime="{invokeTime}"><visibleViews><Item hudElementId="3" /></visibleViews></HudVisibleController>
            </Object>
            """);
        var input = Container.Resolve<IInput>();
        input.RegisterFocusTarget(screen);
        screen.SetActive(true);
        Host.Step(3);
        Assert.Equal(["Three"], Names());

        // Another screen comes and says nothing, then this one changes its mind.
        input.RegisterFocusTarget(new SceneObject("Other"));
        Host.Step(3);
        Assert.Equal(["Three"], Names());
        var controller = screen.RequireComponent<IHudController>();
        controller.SetVisibleViews([new() { HudElementId = 1 }]);
        controller.SetVisibleViews([new() { HudElementId = 2 }]);
        Assert.Equal(["Three"], Names());
        Host.Step(2);
        Assert.Equal(["Two"], Names());
    }

    private void Publish(params HudVisibleViewData[] views) => _manager.SetVisibleHudObjects(views);

    private IEnumerable<string> Names() => _row.Children.Where(child => child.IsActive).Select(child => child.Name);
}
