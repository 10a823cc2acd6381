namespace Engine.Tests;

public sealed class TilemapTests : IDisposable
{
    private readonly RecordingDevice _device = new();

    public void Dispose() => Graphics.Device = new NullGraphicsDevice();

    [Fact]
    public void TilesChooseTheirPictureByTheirNeighbours()
    {
        RunOnce.Run();
        Graphics.Device = _device;
        Screen.Resize(new Vector2(1000, 1000));
        new SceneObject("Camera").AddComponent<Camera>();
        var map = new SceneObject("Map").AddComponent<Tilemap>();
        // Pictures are told apart by their width.
        var tile = new Tile { Sprite = SpriteOf(1), Rules = [new TileRule { Around = "???/.?x/???", Sprite = SpriteOf(0.5f) }] };

        map.Set(0, 0, tile);
        map.Set(1, 0, tile);
        Assert.Empty(Draw());
        map.Refresh();
        Assert.Equal([0.2f, 0.8f, 1, 2], Draw());
        map.Set(0, 0, null);
        map.Refresh();
        Assert.Equal([1, 2], Draw());
        map.Clear();
        Assert.Empty(Draw());
    }

    [Fact]
    public void AWrongNeighbourhoodIsNamedWithItsLine()
    {
        using var content = new TestContent(("grass.xml", "<Tile>\n<rules><TileRule around=\"x/x/x\" /></rules></Tile>"));
        var error = Assert.Throws<ContentException>(() => Assets.Load<Tile>("grass"));
        Assert.Contains("grass.xml:2: 'x/x/x' is no neighbourhood", error.Message);
    }

    private List<float> Draw()
    {
        Picture.Draw();
        return _device.Edges;
    }

    private static Sprite SpriteOf(float width) => new()
    {
        Name = "",
        Texture = Graphics.Device.CreateTexture(1, 1, false),
        TextureRect = default,
        Size = new Vector2(100),
        Padding = new Vector4((1 - width) * 50, 0, (1 - width) * 50, 0),
    };
}
