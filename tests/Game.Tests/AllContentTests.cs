using Engine.Graphs;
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

    /// <summary>Saves know by this name what was shown.</summary>
    [Fact]
    public void EveryCutSceneHasANameOfItsOwn()
    {
        using var host = new HeadlessHost();
        var graphs = Assets.Entries.Where(entry => entry.Kind == ContentKind.Data).Select(entry => entry.Id).Where(id => Assets.TryLoad<Graph>(id, out _));
        Assert.All(graphs.GroupBy(id => id.Split('/')[^1]), sameName => Assert.Single(sameName));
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
