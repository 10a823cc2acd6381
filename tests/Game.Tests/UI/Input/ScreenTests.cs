using Game.Tests.Gui;
using Orvat.Framework.InputModule;

namespace Game.Tests.InputModule;

public sealed class ScreenTests : WindowTest
{
    private readonly IInput _input;
    private readonly List<string> _events = [];

    public ScreenTests()
    {
        _input = Container.Resolve<IInput>();
        Host.Step();
        _input.OnSimpleScreenOrientationChange += simple => _events.Add($"{simple}");
        _input.OnScreenOrientationChange += screen => _events.Add($"screen {screen}");
        _input.OnDeviceOrientationChange += device => _events.Add($"device {device}");
        _input.OnScreenResolutionChange += (width, height) => _events.Add($"{width} x {height}");
    }

    [Fact]
    public void ATurnIsToldInOrder()
    {
        Resize(1280, 720);
        Assert.Equal(["1280 x 720", "device LandscapeLeft", "screen LandscapeLeft", "Landscape"], _events);
        _events.Clear();
        Resize(1300, 720);
        Assert.Equal(["1300 x 720"], _events);
    }

    [Fact]
    public void ALockedScreenStaysAsItIsUntilItIsUnlocked()
    {
        _input.LockScreenRotation();
        Resize(1280, 720);
        Assert.Equal(["1280 x 720", "device LandscapeLeft"], _events);
        Assert.Equal(ScreenOrientation.Portrait, _input.ScreenOrientation);
        _events.Clear();
        _input.UnlockScreenRotation();
        Host.Step();
        Assert.Equal(["screen LandscapeLeft", "Landscape"], _events);
    }

    private void Resize(int width, int height)
    {
        Screen.Resize(new Vector2(width, height));
        Host.Step();
    }
}
