using Engine.Injection;
using Orvat.Framework;
using Orvat.Framework.Loader.Impl;
using Orvat.Framework.Loader.Impl.LayeredContext;

namespace Game.Tests.Framework;

public class FrameworkContextTests
{
    private const string Layered =
        """
        <Object>
          <MainContext _layers="#Low, #Middle, #High"/>
          <Object name="Low"><Layer/><VoiceInstaller/></Object>
          <Object name="Middle"><Layer/><VoiceInstaller/></Object>
          <Object name="High"><Layer/><VoiceInstaller/></Object>
        </Object>
        """;

    private static readonly List<string> Calls = [];

    public FrameworkContextTests() => Calls.Clear();

    [Fact]
    public void LayersAreBuiltAnewFromAnyOneUpwards()
    {
        using var content = new TestContent(("main.xml", Layered));
        var context = Assets.Load<SceneObject>("main")!.Create().RequireComponent<MainContext>();
        context.Initialize();
        foreach (var kernel in context.Container.ResolveAll<IKernel>())
            kernel.Initialize();
        Assert.True(context.Container.Resolve<IInjector>().Inject<Voice>(new object()));
        Assert.Equal(["start Low", "start Middle", "start High"], Calls);
        Assert.Equal([0, 1, 2], context.Container.ResolveAll<LayerId>().Select(id => id.value));
        var before = context.Container.ResolveAll<Voice>();

        Calls.Clear();
        context.ReloadLayers(new LayerId(0));
        Assert.Equal(["end Middle", "end High"], Calls);
        context.ForceInitLayers(1);
        Assert.Equal(["start Middle", "start High"], Calls[2..]);
        var after = context.Container.ResolveAll<Voice>();
        Assert.Equal([true, false, false], before.Zip(after, ReferenceEquals));

        Calls.Clear();
        context.Dispose();
        FrameLoop.Step(1 / 60f);
        Assert.Equal(["end Low", "end Middle", "end High"], Calls);
        Assert.False(context.Exists());
    }

    [Fact]
    public void OnlyAFrameworkContextSeesTheProjectsServices()
    {
        using var content = new TestContent(
            ("project.xml", "<Object><ProjectContext/><VoiceInstaller/></Object>"),
            ("simple.xml", "<Object><SimpleFrameworkContext/><VoiceInstaller/></Object>"),
            ("child.xml", """<Object><FrameworkContext><installers><Binding _type="Echo"/></installers></FrameworkContext><Object name="Ear"><Ear/></Object></Object>"""));
        var simple = Assets.Load<SceneObject>("simple")!.Create().RequireComponent<SimpleFrameworkContext>();
        var child = Assets.Load<SceneObject>("child")!.Create().RequireComponent<FrameworkContext>();
        simple.Initialize();
        child.Initialize();

        Assert.Single(simple.Container.ResolveAll<Voice>());
        Assert.Same(ProjectContext.Current.Container.Resolve<Voice>(), child.Container.Resolve<Voice>());
        Assert.Same(child.Container.Resolve<Echo>(), child.Container.Resolve<IEcho>());
        Assert.Same(child.Container.Resolve<Voice>(), child.SceneObject.GetComponentInChildren<Ear>()!.Voice);

        using var log = new LogLines();
        Calls.Clear();
        simple.Container.Resolve<IInjector>();
        Assert.Equal(["IKernel did not init!"], log.Lines);
        Assert.Equal(["start simple"], Calls);
        simple.Initialize();
        Assert.StartsWith("Framework \u0441ontext", log.Lines[^1]);

        // It never started, so there is nothing to end but its object.
        child.Dispose();
        FrameLoop.Step(1 / 60f);
        Assert.Equal((false, 1), (child.Exists(), Calls.Count));
    }

    public sealed class VoiceInstaller : ContextInstaller, IInstaller
    {
        public override void InstallBindings() => InstallBindings(Container);

        public void InstallBindings(Container container) => container.BindAll<Voice>().WithArguments(SceneObject.Name);
    }

    public sealed class Voice(string name) : IInitializable, IDisposable
    {
        public void Initialize() => Calls.Add($"start {name}");

        public void Dispose() => Calls.Add($"end {name}");
    }

    public interface IEcho;

    public sealed class Echo : IEcho;

    public sealed class Ear : Component
    {
        [Inject] public Voice? Voice { get; private set; }
    }
}
