using Engine.Injection;

namespace Engine.Tests;

public class SceneContextTests
{
    private static readonly List<string> Calls = [];

    private readonly (string, string)[] _files =
    [
        ("city.xml", """<Scene><Object name="City"><SceneContext contract="city"/><CityInstaller door="#Door"/><Object name="Door"><Door/></Object></Object></Scene>"""),
        ("market.xml", """<Scene><Object name="Services"><SceneContext parentContract="city"/></Object><Object name="Door"><Door/></Object></Scene>"""),
        ("window.xml", """<Object><ObjectContext/><WindowInstaller/><Object name="Inside"><Door/></Object></Object>"""),
    ];

    public SceneContextTests() => Calls.Clear();

    [Fact]
    public void MakesAllServicesThenInjectsWakesAndInitialisesThem()
    {
        using var content = new TestContent(_files);
        var city = Load("city");

        Assert.Equal(
            [
                "make Lamp", "make Bell", "make Watcher",
                "inject Door", "wake Door with Bell",
                "initialise Bell", "initialise Lamp",
            ],
            Calls);

        Calls.Clear();
        var market = Load("market", SceneLoadMode.Additive);
        Assert.Equal(["inject Door", "wake Door with Bell"], Calls);
        var registry = Container.Root.Resolve<SceneContextRegistry>();
        Assert.Same(registry.Find(market), registry.Latest);

        Unload(market);
        Calls.Clear();
        Assert.Same(registry.Find(city), registry.Latest);
        registry.Latest!.SceneObject.DestroyNow();
        Assert.Equal(["leave Door", "dispose Watcher", "dispose Bell", "late dispose Bell"], Calls);
        Assert.Null(registry.Latest);
    }

    /// <summary>The guest needs the bell, and so waits with it.</summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("", true)]
    [InlineData("""<Object name="Door"><Door/></Object>""", false)]
    public void WhatCanWaitBeginsInTheSecondWaveOrAtOnceWhenItIsNeeded(string needer, bool isNeededLater)
    {
        using var content = new TestContent(("city.xml", $"""<Scene><Object name="City"><SceneContext hasSecondWave="true"/><LateInstaller/></Object>{needer}</Scene>"""));
        var services = Container.Root.Resolve<SceneContextRegistry>().Find(Load("city"))!.Container;
        var wave = services.Resolve<SecondWave>();
        if (needer.Length == 0)
        {
            Assert.Equal(["make Lamp", "initialise Lamp"], Calls);
            wave.Step();
            if (isNeededLater)
                services.Resolve<Ringer>();
            else
                wave.Finish();
        }
        Calls.RemoveAll(call => call.EndsWith("Lamp", StringComparison.Ordinal) || call.Contains("Door"));
        Assert.Equal(["make Bell", "make Guest", "initialise Bell", "initialise Guest"], Calls);
        Assert.True(wave.IsOver);
    }

    [Fact]
    public void AScenesObjectsLeaveBeforeTheServicesOfTheSceneAbove()
    {
        using var content = new TestContent([.. _files, ("elsewhere.xml", "<Scene/>")]);
        Load("city");
        Load("market", SceneLoadMode.Additive);
        Calls.Clear();

        Load("elsewhere");

        Assert.Equal(["leave Door", "leave Door", "dispose Watcher", "dispose Bell", "late dispose Bell"], Calls);
    }

    [Fact]
    public void AWindowHasServicesOfItsOwn()
    {
        using var content = new TestContent(_files);
        var city = Load("city");
        var container = Container.Root.Resolve<SceneContextRegistry>().Find(city)!.Container;
        var other = new SceneObject("elsewhere");
        Calls.Clear();

        var window = container.Create(Assets.Load<SceneObject>("window")!);

        Assert.Equal(["make Chime", "inject Door", "wake Door with Chime"], Calls);
        Assert.Same(city, window.Scene);
        Assert.IsType<Bell>(container.Resolve<ISound>());
        window.DestroyNow();
        Assert.Equal("dispose Chime", Calls[^1]);
    }

    [Fact]
    public void AnObjectThatLacksAServiceIsSwitchedOffAlone()
    {
        using var content = new TestContent(("bare.xml", """<Scene><Object name="Services"><SceneContext/></Object><Object name="Door"><Door/></Object><Object name="Wall"/></Scene>"""));
        using var log = new LogLines();

        var scene = Load("bare");

        Assert.Equal([true, false, true], scene.Roots.Select(root => root.IsActive));
        Assert.Contains("ISound is not bound", scene.Roots[1].InactiveReason);
        Assert.Equal("ISound is not bound\n  needed by Door (sound)", Assert.Single(log.Lines));
    }

    private static Scene Load(string name, SceneLoadMode mode = SceneLoadMode.Single)
    {
        var loading = Scenes.Load(name, mode);
        for (var i = 0; i < 5 && !loading.IsDone; i++)
            FrameLoop.Step(1 / 60f);
        return loading.GetAwaiter().GetResult();
    }

    private static void Unload(Scene scene)
    {
        var unloading = Scenes.Unload(scene);
        FrameLoop.Step(1 / 60f);
        Assert.True(unloading.Result);
    }

    public interface ISound;

    public sealed class CityInstaller : ContextInstaller
    {
        [Authored] public Door? Door { get; set; }

        public override void InstallBindings()
        {
            Container.Bind<Door>().ToInstance(Door!);
            Container.BindAll<Lamp>();
            Container.BindAll<Bell>();
            Container.SetOrder<Bell>(-1);
            Container.BindAll<Watcher>();
        }
    }

    public sealed class LateInstaller : ContextInstaller
    {
        public override void InstallBindings()
        {
            Container.BindAll<Bell>().Later();
            Container.BindAll<Lamp>();
            Container.BindAll<Guest>();
            Container.Bind<Ringer>();
        }
    }

    /// <summary>Is made on demand.</summary>
    public sealed class Ringer(Bell bell)
    {
        public Bell Bell => bell;
    }

    public sealed class WindowInstaller : ContextInstaller
    {
        public override void InstallBindings() => Container.BindAll<Chime>();
    }

    public sealed class Door : Component
    {
        private ISound? _sound;

        [Inject]
        public void Init(ISound sound)
        {
            Calls.Add($"inject Door");
            _sound = sound;
        }

        protected override void OnWake() => Calls.Add($"wake Door with {_sound!.GetType().Name}");

        protected override void OnDestroy() => Calls.Add("leave Door");
    }

    public sealed class Lamp : IInitializable
    {
        public Lamp() => Calls.Add("make Lamp");

        public void Initialize() => Calls.Add("initialise Lamp");
    }

    public sealed class Bell : ISound, IInitializable, IDisposable, ILateDisposable
    {
        public Bell() => Calls.Add("make Bell");

        public void Initialize() => Calls.Add("initialise Bell");

        public void Dispose() => Calls.Add("dispose Bell");

        public void LateDispose() => Calls.Add("late dispose Bell");
    }

    public sealed class Guest : IInitializable
    {
        private readonly Lazy<Ringer> _ringer;

        public Guest(ISound sound, Lazy<Ringer> ringer)
        {
            _ringer = ringer;
            Calls.Add("make Guest");
        }

        public void Initialize()
        {
            Assert.NotNull(_ringer.Value.Bell);
            Calls.Add("initialise Guest");
        }
    }

    public sealed class Watcher : IDisposable
    {
        public Watcher() => Calls.Add("make Watcher");

        public void Dispose() => Calls.Add("dispose Watcher");
    }

    public sealed class Chime : ISound, IDisposable
    {
        public Chime() => Calls.Add("make Chime");

        public void Dispose() => Calls.Add("dispose Chime");
    }
}
