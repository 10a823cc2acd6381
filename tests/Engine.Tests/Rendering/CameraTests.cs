namespace Engine.Tests;

public sealed class CameraTests
{
    public CameraTests()
    {
        RunOnce.Run();
        Screen.Resize(new Vector2(1080, 1920));
    }

    [Theory]
    [InlineData(0, 0, 0, -1.5f, -8)]
    [InlineData(540, 960, 0, 3, 0)]
    [InlineData(1080, 1920, 0, 7.5f, 8)]
    [InlineData(1080, 960, 90, 3, 4.5f)]
    public void PointsOfTheScreenAndTheWorldMatch(float screenX, float screenY, float angle, float x, float y)
    {
        var camera = Add("Camera");
        camera.HalfHeight = 8;
        camera.Transform.LocalPosition = new Vector3(3, 0, -10);
        camera.Transform.Angle = angle;

        var point = camera.ScreenToWorld(new Vector2(screenX, screenY), distance: 4);
        Assert.Equal(0, Vector3.Distance(new Vector3(x, y, -6), point), 0.001f);
        Assert.Equal(0, Vector2.Distance(new Vector2(screenX, screenY), camera.WorldToScreen(point)), 0.01f);
    }

    [Fact]
    public void CamerasDrawInTheOrderOfTheirDepthAndTheTaggedOneIsMain()
    {
        var front = Add("Front");
        var back = Add("Back");
        Assert.Same(front, Camera.Main);
        front.Depth = 1;
        Assert.Equal([back, front], Camera.All);
        front.SceneObject.Tag = "MainCamera";
        Assert.Same(front, Camera.Main);
        front.Enabled = false;
        Assert.Same(back, Camera.Main);
    }

    private static Camera Add(string name) => new SceneObject(name).AddComponent<Camera>();
}
