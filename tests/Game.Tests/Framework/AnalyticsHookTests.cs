using Engine.Injection;
using Orvat.Framework.Analytics;
using Orvat.Framework.Analytics.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.DevicesPerformance;
using Orvat.Framework.Scenes;
using Tests.Context.Scripts;

namespace Game.Tests.Framework;

public sealed class AnalyticsHookTests : IDisposable
{
    private readonly TestContent _content = new(("empty.xml", "<Scene/>"));
    private readonly HeadlessHost _host;

    public AnalyticsHookTests() => _host = new HeadlessHost(SourceFolder.Index(_content.Folder));

    public void Dispose()
    {
        _host.Dispose();
        _content.Dispose();
    }

    [Theory]
    [InlineData("1000x16", 63, 63, 63, 63, 63)]
    [InlineData("990x16 10x100", 10, 10, 63, 63, 63)]
    [InlineData("8x16 1x50", 20, 20, 20, 63, 63)]
    [InlineData("1x2500 9x16", 63, 63, 63, 63, 63)]
    [InlineData("10x0.5", 1000, 1000, 1000, 1000, 1000)]
    [InlineData("", 0, 0, 0, 0, 0)]
    public void CountsFramesASecond(string frames, int fps01, int fps1, int fps10, int fps50, int fps100)
    {
        var measurement = new FpsMeasurementObject(new Config(true));
        FrameLoop.Step(0.2f);
        foreach (var run in frames.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            for (var i = int.Parse(run.Split('x')[0]); i > 0; i--)
                FrameLoop.Step(float.Parse(run.Split('x')[1], System.Globalization.CultureInfo.InvariantCulture) / 1000);

        var expected = new FpsData(fps01, fps1, fps10, fps50, fps100);
        Assert.Equal(expected, measurement.GetFpsData());
        FrameLoop.Step(0.2f);
        Assert.Equal(expected, measurement.GetFpsData());
        Assert.Null(new FpsMeasurementObject(new Config(null)).GetFpsData());
    }

    [Fact]
    public void TellsTapsFromSwipes()
    {
        var getter = new SceneObject("window").AddComponent<AnalyticsTapInfoGetter>();
        var corner = new Vector2(0, 0);
        for (var i = 0; i < 4; i++)
        {
            _host.Input.Touch(new Touch(7, corner, TouchPhase.Began));
            _host.Input.Touch(new Touch(7, i < 3 ? corner : new Vector2(300, 0), TouchPhase.Ended));
        }
        _host.Input.Touch(new Touch(8, new Vector2(5000, 5000), TouchPhase.Began));

        TapData[] gestures = [new(0, 100, 3, GestureType.Tap), new(0, 100, 1, GestureType.Swipe)];
        Assert.Equal([.. gestures, new(100, 0, 1, GestureType.Tap)], getter.GetTapInfo());
        Assert.Equal(gestures, getter.GetTapInfo());
        getter.Clear();
        _host.Input.Tap(new Vector2(360, 640));
        Assert.Equal([new(50, 50, 1, GestureType.Tap)], getter.GetTapInfo());
    }

    [Fact]
    public void ReportsASceneOnceWhenItIsLeft()
    {
        var scenes = new FakeScenes();
        var signals = new List<OnSceneLeavedSignal>();
        var container = new Container();
        container.Bind<IScenes>().ToInstance(scenes);
        container.Bind<IAnalyticsRemoteConfig>().ToInstance(new Config(true));
        container.Bind<IDevicesPerformanceTierDeterminant>().ToInstance(new MockDevicesPerformanceTierDeterminant());
        container.DeclareSignal<OnSceneLeavedSignal>();
        container.Resolve<SignalBus>().Subscribe<OnSceneLeavedSignal>(signals.Add);
        container.AddComponent<SceneLeavedSignalSender>(new SceneObject("sender"));

        scenes.Complete("city");
        _host.Run(Wait.Seconds(2.5f).AsTask());
        scenes.Begin();
        scenes.Begin();

        var signal = Assert.Single(signals);
        Assert.Equal(("city", 2, "lowend", "-100_-100"), (signal.From, signal.StepTime, signal.DeviceRating, signal.BatteryLevel));
        Assert.Equal(2.5f, signal.Time, 0.1f);
        Assert.Equal(63, signal.FpsData!.Fps50);
    }

    private sealed record Config(bool? IsFpsMeasurementEnabled) : IAnalyticsRemoteConfig;

    private sealed record SceneData(string SceneName) : ISceneData, ISceneLoadData
    {
        public string SceneGuid => "";

        public IAssetBundleRule? AssetBundleRule => null;

        ISceneData ISceneLoadData.SceneData => this;

        public IAssetReference<SceneObject>? LoadingScreen => null;
    }

    private sealed class FakeScenes : IScenes
    {
#pragma warning disable CS0067
        public event Action<ISceneLoadData>? OnChangeSceneProcessStarted;
        public event Action<ISceneLoadData>? OnLoadLevelComplete;
        public event Action<ISceneData>? OnLoadSceneComplete;
        public event Action<ISceneData>? OnLoadSceneStart;
        public event Action? OnSetSceneActive;
        public event Action? OnSceneUnload;
#pragma warning restore CS0067

        public ISceneData? PreviousSceneData => null;
        public ISceneData? LoadingSceneData => null;
        public ISceneData? CurrentSceneData => null;
        public ISceneLoadData? CurrentSceneLoadData => null;
        public bool IsLoading => false;

        public void Complete(string scene) => OnLoadLevelComplete?.Invoke(new SceneData(scene));

        public void Begin() => OnLoadSceneStart?.Invoke(new SceneData("next"));

        public Task<bool> TryLoadScene(ISceneLoadData sceneData, Func<Task>? onUnload = null) => Task.FromResult(false);

        public Task LoadScene(ISceneLoadData sceneData, Func<Task>? onUnload = null) => Task.CompletedTask;

        public Task ReloadCurrentScene(Func<Task>? onUnload = null) => Task.CompletedTask;

        public Task UnloadScene(Func<Task>? onUnload = null) => Task.CompletedTask;

        public void SetSceneActive(ISceneData sceneData)
        {
        }
    }
}
