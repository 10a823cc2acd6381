using System.Globalization;
using Engine.Injection;
using Orvat.Analytics.Tech;
using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Loader;
using Orvat.Framework.Loader.Impl;

namespace Game.Tests.Framework;

public sealed class LoaderTests : IDisposable
{
    private static readonly List<string> Events = [];
    private static Exception? _failure;
    private static bool _failsAlways;

    private readonly TestContent _content = new(
        ("start.xml",
            """
            <Scene>
              <Object name="Loader">
                <LoaderComponent><_loaderProcesses><Item>#First</Item><Item/><Item>#Beside</Item><Item>#Second</Item></_loaderProcesses></LoaderComponent>
                <Object name="First"><ContextStep _context="first"/></Object>
                <Object name="Beside"><ContextStep _context="beside" _shouldWaitForCompletion="false" FireAnalyticsSignal="false"/></Object>
                <Object name="Second"><ContextStep _context="second"/></Object>
              </Object>
            </Scene>
            """),
        ("with-clip.xml",
            """
            <Scene>
              <Object name="Loader">
                <LoaderComponent _loaderProcesses="#First" /><TimelinePlayer />
                <Preloader _loader="#Loader" _player="#Loader" _holdsStart="true"><_startLoadingClip length="0.5" /></Preloader>
                <Object name="First"><ContextStep _context="first"/></Object>
              </Object>
            </Scene>
            """),
        ("first.xml", "<Object><SimpleFrameworkContext/><StepInstaller/></Object>"),
        ("beside.xml", "<Object><SimpleFrameworkContext/><StepInstaller/></Object>"),
        ("second.xml", "<Object><SimpleFrameworkContext/><StepInstaller/></Object>"));

    private readonly HeadlessHost _host;

    public LoaderTests()
    {
        Events.Clear();
        _failure = null;
        _failsAlways = false;
        _host = new HeadlessHost(SourceFolder.Index(_content.Folder));
    }

    public void Dispose()
    {
        _host.Dispose();
        _content.Dispose();
    }

    [Fact]
    public void EachStepIsServedByTheContextOfThoseBefore()
    {
        var loader = Start();
        loader.IsPause = true;
        _host.Step(5);
        Assert.Equal((0, "", 4), (loader.Progress, loader.Label, loader.TotalParts));
        Assert.Empty(Events);

        loader.IsPause = false;
        Finish(loader);

        Assert.Equal(
            [
                "first served by nobody at 0", "first at 0.125",
                "tech_load_progress id=? gpu=none resolution=720:1280 first=1", "beside served by first at 0.5", "beside at 0.625",
                "second served by first at 0.75", "second at 0.875",
                "tech_load_progress_success id=? first=1",
            ],
            Events);
        Assert.All(_host.LogLines, line => Assert.StartsWith("Log: ", line));
        Assert.Contains("Log: #Loading Process# Loading Process: \"second\" completed , additional info: \"test\", duration=\"0.", string.Join('\n', _host.LogLines));
    }

    [Theory]
    [InlineData(false, "Exception: no disk")]
    [InlineData(true, "Log: LoadingProcessRestart: no disk")]
    public void AFailedStepBeginsTheGameAnew(bool isWanted, string logged)
    {
        _host.ThrowsLoggedExceptions = false;
        _failure = isWanted ? new LoadingProcessRestartException("no disk") : new IOException("no disk");
        var failed = Start();
        var isComplete = false;
        failed.OnLoadComplete += () => isComplete = true;

        _host.StepUntil(() => !failed.Exists());
        Finish(Scenes.Active.Find<LoaderComponent>()!);

        Assert.False(isComplete);
        Assert.Contains(logged, _host.LogLines);
        Assert.Single(Events, "tech_load_progress_failed id=? error=no disk first=1");
        Assert.Equal(2, Events.Count(step => step == "first served by nobody at 0"));
        Assert.Single(Events, "tech_load_progress_success id=? first=1");
    }

    [Fact]
    public void TheStartMayWaitForItsClip()
    {
        _host.Load("with-clip");
        _host.Step(25);
        Assert.Empty(Events);
        _host.Step(10);
        Assert.Contains("first at 0.5", Events);
    }

    [Fact]
    public void APreloaderStartsTheServicesOfItsContext()
    {
        using var content = new TestContent(
            ("work.xml", "<Preloader><_loadingSequence><ModulesResolvingProcess/></_loadingSequence></Preloader>"),
            ("context.xml",
                """
                <Object>
                  <FrameworkContext><installers><Binding _type="Music"/></installers></FrameworkContext>
                  <Object name="Work"><PreloaderComponent _preloader="work"/></Object>
                </Object>
                """));
        using var log = new LogLines();
        var context = Assets.Load<SceneObject>("context")!.Create().RequireComponent<FrameworkContext>();
        context.Initialize();
        for (var i = 0; i < 3; i++)
            FrameLoop.Step(1 / 60f);

        Assert.Equal(["music plays"], Events);
        Assert.Empty(log.Lines);
        Assert.Empty(context.SceneObject.Children);
    }

    [Fact]
    public void AGameThatCannotStartEnds()
    {
        _host.ThrowsLoggedExceptions = false;
        (_failure, _failsAlways) = (new IOException("no disk"), true);
        Start();
        _host.StepUntil(() => ApplicationEvents.IsQuitRequested);
        Assert.Equal(4, _host.LogLines.Count(line => line == "Exception: no disk"));
    }

    private LoaderComponent Start()
    {
        _host.Load("start");
        return Scenes.Active.Find<LoaderComponent>()!;
    }

    private void Finish(LoaderComponent loader)
    {
        var isComplete = false;
        loader.OnLoadComplete += () => isComplete = true;
        _host.StepUntil(() => isComplete);
        Assert.Equal(1, loader.Progress);
    }

    public sealed class ContextStep : LoaderProcess
    {
        [Authored] private SceneObject? _context = null;

        [Inject(Optional = true)] private string _servedBy = "nobody";

        public override string NameAnalytics => _context!.Name;

        public override string AdditionalInfoAnalytics => "test";

        public override string Label => "Loading {0} %";

        public override async ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
        {
            var loader = SceneObject.Parent!.RequireComponent<LoaderComponent>();
            Events.Add(string.Create(CultureInfo.InvariantCulture, $"{NameAnalytics} served by {_servedBy} at {loader.Progress}"));
            progress.Report(0.5f);
            Events.Add(string.Create(CultureInfo.InvariantCulture, $"{NameAnalytics} at {loader.Progress}"));
            if (_servedBy != "nobody" && ShouldWaitForCompletion && Interlocked.Exchange(ref _failure, _failsAlways ? _failure : null) is { } failure)
            {
                await Wait.NextUpdate(ct);
                throw failure;
            }
            await Wait.NextUpdate(ct);
            var context = _context!.Create().RequireComponent<SimpleFrameworkContext>();
            context.Initialize();
            context.Container.Resolve<IKernel>().Initialize();
            return context.Container;
        }
    }

    public sealed class StepInstaller : Component, IInstaller
    {
        public void InstallBindings(Container container)
        {
            container.Bind<string>().ToInstance(SceneObject.Name);
            container.Bind<ITechAnalytics>().To<NotedAnalytics>();
            container.Bind<IFirstSessionDataProvider>().To<FirstSession>();
            container.DeclareSignal<OnLoadingProcessSignal>(mayBeUnheard: true);
            container.DeclareSignal<OnLoadCompleteSignal>(mayBeUnheard: true);
        }
    }

    public sealed class FirstSession : IFirstSessionDataProvider
    {
        public bool IsFirstSession => true;

        public bool IsIntroStartedFirstTimeInCurrentSession { get; set; }
    }

    public sealed class Music : IModule, IInitializable
    {
        public void Initialize() => Events.Add("music plays");
    }

    public sealed class NotedAnalytics : ITechAnalytics
    {
        private readonly MockTechAnalytics _rest = new();

        public bool IsInitialized => true;

        public bool IsAnalyticsLogEnabled { get; set; }

        public string ParameterValue => "";

        public string? SaveStateSourceFile { get; set; }

        public void LogEvent(TechEvent e)
        {
            var texts = e.StringParameters!.Select(pair => $"{pair.Key}={(pair.Key == "id" ? "?" : pair.Value)}");
            Events.Add($"{e.Name} {string.Join(' ', texts)} first={e.LongParameters!.Single().Value}");
        }

        public void SetUserProperty(string name, string property) => _rest.SetUserProperty(name, property);

        public void SetCommonParameter(string name, Func<string> getter) => _rest.SetCommonParameter(name, getter);

        public void SetCommonParameter(string name, Func<long> getter) => _rest.SetCommonParameter(name, getter);

        public void SetUserId(string userId) => _rest.SetUserId(userId);
    }
}
