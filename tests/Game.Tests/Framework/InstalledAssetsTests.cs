using Orvat.Framework.Assets;
using Orvat.Framework.Assets.Impl;
using Orvat.Framework.Scenes.Impl;

namespace Game.Tests.Framework;

public sealed class InstalledAssetsTests : IDisposable
{
    private readonly TestContent _content = new(
        ("city.xml", "<Scene><Object name=\"House\"/></Scene>"),
        ("city-data.xml", "<SceneData _sceneGuid=\"city\"/>"),
        ("broken.xml", "<Scene><Nothing/></Scene>"),
        ("broken-data.xml", "<SceneData _sceneGuid=\"broken\"/>"),
        ("chip.xml", "<Object/>"));

    private readonly HeadlessHost _host;
    private readonly AssetsDatabaseProvider _assets;

    public InstalledAssetsTests()
    {
        _host = new HeadlessHost(SourceFolder.Index(_content.Folder));
        _assets = new AssetsDatabaseProvider();
    }

    public void Dispose()
    {
        _host.Dispose();
        _content.Dispose();
    }

    [Fact]
    public void AnUnknownAssetIsReportedEachTimeAndNeverAvailable()
    {
        for (var i = 0; i < 2; i++)
            Assert.Null(_assets.GetAsset<SceneObject>("chips"));
        Assert.Equal(2, _host.LogLines.Count(line => line == "Error: Guid chips wasn't found"));
        Assert.False(_assets.GetAssetAvailableFlag("chips").CurrentValue);
        Assert.True(_assets.GetAssetAvailableFlag("chip").CurrentValue);
        Assert.Throws<InvalidCastException>(() => _assets.GetAsset<SceneData>("chip"));
    }

    [Fact]
    public void AReferenceThatBringsItsAssetNeedsNoLookup()
    {
        var chip = Engine.Assets.Load<SceneObject>("chip")!;
        Assert.True(_assets.TryGetAsset(new DirectReference<SceneObject>(chip), out var found));
        Assert.Same(chip, found);
        Assert.Same(chip, _assets.GetAsset(AssetReference<SceneObject>.Parse("chip")));
        Assert.Null(_assets.GetComponentFromAsset<Camera>(AssetReference<SceneObject>.Parse("chip")));
        Assert.Equal("Error: Can't find component Camera in chip!", _host.LogLines[^1]);
    }

    [Fact]
    public void ASceneReadAheadIsLoadedOnce()
    {
        var city = Engine.Assets.Load<SceneData>("city-data")!;
        _host.Run(_assets.PreloadSceneAsync(city, SceneLoadMode.Additive));
        _host.Step(5);
        Assert.Empty(Engine.Scenes.Loaded);

        Assert.Same(_host.Await(_assets.CreateSceneLoadingProcess(city, SceneLoadMode.Additive)), Assert.Single(Engine.Scenes.Loaded));
        Assert.True(_host.Await(_assets.CreateSceneUnloadingProcess(city)));
    }

    [Fact]
    public void ABrokenSceneIsAnErrorForWhoReadsItAhead()
    {
        var broken = Engine.Assets.Load<SceneData>("broken-data")!;
        for (var i = 0; i < 2; i++)
            Assert.Throws<ContentException>(() => _host.Run(_assets.PreloadSceneAsync(broken, SceneLoadMode.Additive)));
    }
}
