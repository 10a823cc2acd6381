using System.Reflection;

namespace Game.Tests;

public class ContentTests : HostTest
{
    /// <summary>Content may name classes of the program, which no test mentions.</summary>
    static ContentTests() => Assembly.Load("HollinOfUsko");

    [Fact]
    public void AllContentCanBeRead() => Assert.Equal("", string.Join('\n', Assets.CheckAll()));

    [Fact]
    public void TheGalleryRestsWithoutAWordInTheLog()
    {
        Host.Load("gallery");
        Host.Step(30);
        Assert.Empty(Host.LogLines);
    }
}
