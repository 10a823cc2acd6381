using Workbench;

namespace Game.Tests;

public class AllContentTests
{
    [Fact]
    public void EveryFileLoads()
    {
        WorkbenchComponents.Use();
        using var host = new HeadlessHost();
        Assert.Empty(Assets.CheckAll());
    }

    [Fact]
    public void TheGalleryPlaysWithoutAWindow()
    {
        WorkbenchComponents.Use();
        using var host = new HeadlessHost();
        host.Load("gallery");
        host.Step(300);
        Picture.Draw();
        Assert.DoesNotContain(host.LogLines, line => line.StartsWith("Error") || line.StartsWith("Warning"));
    }
}
