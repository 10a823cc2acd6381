namespace Engine.Tests;

public sealed class StoredTextureTests : HostTest
{
    private const int Side = 64;

    [Fact]
    public void TheLargestCopyFollowsWhenItIsMissed()
    {
        var texture = Write("ship");
        Assert.Equal(Side / 2, texture.TakePixels()!.Width);
        texture.ReadSharper();
        Assert.True(SpinWait.SpinUntil(IsSharp, TimeSpan.FromSeconds(10)));

        bool IsSharp()
        {
            StoredTextures.BeginFrame();
            return texture.TakePixels()!.Width == Side;
        }
    }

    [Fact]
    public void WhatWasDrawnLongestAgoMakesRoomAndComesAgain()
    {
        var (home, level) = (Write("home"), Write("level"));
        var before = home.TakePixels()!;
        StoredTextures.Room = home.Size;
        level.TakePixels();
        Assert.True(home.HasPixels, "it was seen a moment ago");

        Host.Step(1000);
        level.TakePixels();
        Write("window").TakePixels();
        Assert.False(home.HasPixels);
        Assert.True(before.IsDestroyed);
        Assert.True(level.HasPixels);
        Assert.Equal(Side / 2, home.TakePixels()!.Width);
    }

    [Fact]
    public void BehindACoverTheyComeAFewAFrame()
    {
        SceneCover.IsUp = true;
        Host.Step();
        Assert.NotNull(Write("home").TakePixels());
        SpinWait.SpinUntil(static () => false, TimeSpan.FromMilliseconds(20));
        var late = Write("level");
        Assert.Null(late.TakePixels());

        Host.Step();
        Assert.False(SceneCover.IsPictureWhole);
        Assert.NotNull(late.TakePixels());
        Host.Step();
        Assert.True(SceneCover.IsPictureWhole);
    }

    [Fact]
    public void AFileThatCannotBeReadIsClear()
    {
        var texture = Write("torn");
        File.WriteAllBytes(Path.Combine(Folders.Root, "torn"), File.ReadAllBytes(Path.Combine(Folders.Root, "torn"))[..20]);
        Host.ThrowsLoggedExceptions = false;
        Assert.Equal(1, texture.TakePixels()!.Width);
        Assert.False(texture.MayGetSharper);
    }

    /// <summary>A picture of 32 x 32 reference pixels in the window. Of the last only the middle is shown, which may be a colour.</summary>
    [Theory]
    [InlineData(32, 32, 1, false)]
    [InlineData(48, 48, 1, true)]
    [InlineData(320, 32, 1, false)]
    [InlineData(320, 320, 0.1f, false)]
    public void OnlyWhatIsEnlargedInEveryDirectionMissesIt(float width, float height, float share, bool isEnlarged)
    {
        Vertex Corner(float x, float y) => new(new Vector3(x * width, y * height, 0), new Vector2(x, 1 - y) * share, 0);
        Vertex[] corners = [Corner(0, 0), Corner(0, 1), Corner(1, 1), Corner(1, 0)];
        var window = new Vector2(720, 1280);
        Assert.Equal(isEnlarged, Enlargement.Shows(Write("star"), corners, [0, 1, 2, 0, 2, 3], Matrix4x4.CreateScale(2 / window.X, 2 / window.Y, 1), window));
    }

    private static StoredTexture Write(string name)
    {
        var path = Path.Combine(Folders.Root, name);
        TextureFile.Write(path, Side, Side, new byte[Side * Side * 4]);
        return StoredTextures.Get(path);
    }
}
