using Orvat.Framework.Analytics.Impl;
using Orvat.Framework.Build;
using Orvat.Framework.Build.Impl;
using Orvat.Framework.TimeScale.Impl;
using Orvat.Framework.User;

namespace Game.Tests.Framework;

public class StartRecordTests
{
    [Theory]
    [InlineData("""<BuildDescription remoteEnvironment="production" description="spring_1.2.0_417"/>""", "417", RemoteEnvironment.production)]
    [InlineData("""<BuildDescription remoteEnvironment="development" description="spring"/>""", "spring", RemoteEnvironment.development)]
    [InlineData("""<BuildDescription description="spring_"/>""", "", RemoteEnvironment.staging)]
    [InlineData(null, "", RemoteEnvironment.staging)]
    public void ABuildTellsItsNumber(string? asset, string number, RemoteEnvironment environment)
    {
        using var content = new TestContent(asset is null ? [] : [("BuildDescription.xml", asset)]);
        var build = new BuildDescriptionProvider();
        Assert.Equal((number, environment), (build.GetBuildNumberString(), build.RemoteEnvironment));
    }

    [Fact]
    public void TheFirstSessionLastsUntilTheNextStart()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            Assert.True(new FirstSessionDataProvider(new Paths("")).IsFirstSession);
            var first = new FirstSessionDataProvider(new Paths(folder.FullName));
            File.WriteAllText(Path.Combine(folder.FullName, "PreloaderSave"), "");
            Assert.True(first.IsFirstSession);
            Assert.False(new FirstSessionDataProvider(new Paths(folder.FullName)).IsFirstSession);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    [Theory]
    [InlineData(1, 2.5f, 2.5f, 1)]
    [InlineData(3, 0.5f, 3, 3)]
    [InlineData(0, 2, 0, 0)]
    public void ADevelopersTimeScaleWins(float debug, float asked, float set, float byDefault)
    {
        RunOnce.Run();
        var time = new TimeScaleController();
        time.SetCurrentDebugTimescale(debug);
        time.CurrentTimeScale = asked;
        Assert.Equal(set, GameTime.Scale);
        time.SetDefaultTimeScale();
        Assert.Equal(byDefault, time.CurrentTimeScale);
        RunOnce.Run();
    }

    /// <summary>Knows its user only once somebody asked, as at a start.</summary>
    private sealed class Paths(string folder) : IPersistentDataPathManager
    {
        public string UserId { get; private set; } = "";

        public string CacheDataPath => "";

        public string PersistentDataPath => UserId.Length > 0 ? folder : "";

        public string UserDataPath => "";

        public string SavesStoragePath => "";

        public bool TryLoadMetadata()
        {
            UserId = folder;
            return UserId.Length > 0;
        }

        public void SaveMetadata(string userId)
        {
        }

        public void DeleteMetadata()
        {
        }
    }
}
