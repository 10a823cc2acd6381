using Engine.Injection;
using Orvat.Framework;
using Orvat.Framework.ContainerExtension;

namespace Game.Tests.Framework;

public class SelfInjectionTests
{
    private readonly Container _container = new();

    public SelfInjectionTests()
    {
        RunOnce.Run();
        _container.Bind<ILamp>().To<Lamp>();
    }

    [Fact]
    public void AComponentInjectsItselfWhenItWakes()
    {
        OrvatFramework.Container = _container;

        var reader = new SceneObject("reader").AddComponent<Reader>();

        Assert.Same(_container.Resolve<ILamp>(), reader.Lamp);
        Assert.Same(_container, reader.Container);
    }

    [Fact]
    public void AComponentInjectedBeforeLeavesTheCommonContainerAlone()
    {
        using var log = new LogLines();

        var reader = _container.AddComponent<Reader>(new SceneObject("reader"));

        Assert.True(reader.SceneObject.IsActive);
        Assert.Empty(log.Lines);
    }

    [Fact]
    public void WithoutItsServiceTheWholeObjectIsSwitchedOff()
    {
        using var log = new LogLines();

        var reader = new SceneObject("reader").AddComponent<Reader>();
        var dreamer = new SceneObject("dreamer").AddComponent<Dreamer>();

        Assert.False(reader.SceneObject.IsActive);
        Assert.False(dreamer.SceneObject.IsActive);
        Assert.StartsWith("Object reader found no container", log.Lines[0]);
        Assert.Equal($"Object dreamer is initialized by default value of {typeof(ILamp)}", log.Lines[1]);
    }

    [Fact]
    public void AnOldSceneDoesNotTakeTheNewOnesContainerAway()
    {
        const string scene = "<Scene><Object name=\"Services\"><SceneContext/><SceneFrameworkContext/></Object></Scene>";
        using var content = new TestContent(("old.xml", scene), ("new.xml", scene));
        using var log = new LogLines();
        Load("old");
        var first = OrvatFramework.Container;
        var later = Load("new");
        Assert.NotSame(first, OrvatFramework.Container);
        Assert.Contains("Reset framework container", log.Lines);

        Scenes.Loaded[0].Roots[0].DestroyNow();
        Assert.Same(later.Find<SceneContext>()!.Container, OrvatFramework.Container);

        later.Roots[0].DestroyNow();
        Assert.False(OrvatFramework.IsReady());

        static Scene Load(string name)
        {
            var loading = Scenes.Load(name, SceneLoadMode.Additive);
            for (var i = 0; i < 5 && !loading.IsDone; i++)
                FrameLoop.Step(1 / 60f);
            return loading.GetAwaiter().GetResult();
        }
    }

    [Fact]
    public void AFamilyOfProductsFollowsTheExactClassOfTheRecord()
    {
        _container.BindAbstractFactory<IOrder, IDish>().To<SoupOrder, Soup>();
        _container.BindAbstractFactory<IOrder, IDish>().To<CakeOrder, Cake>().ToFactory<Confectioner>();

        var kitchen = _container.Resolve<IAbstractFactory<IOrder, IDish>>();

        Assert.Same(_container.Resolve<ILamp>(), Assert.IsType<Soup>(kitchen.Create(new SoupOrder())).Lamp);
        Assert.Equal("baked", Assert.IsType<Cake>(kitchen.Create(new CakeOrder())).Note);
        Assert.Throws<KeyNotFoundException>(() => kitchen.Create(new HotSoupOrder()));
    }

    public interface ILamp;

    private class Lamp : ILamp;

    private class Reader : FrameworkBehaviour<ILamp>
    {
        [Inject] public ILamp? Lamp { get; private set; }
    }

    private class Dreamer : FrameworkBehaviour<ILamp>
    {
        [Inject(Optional = true)] private ILamp? _lamp = null;

        public bool IsDark => _lamp is null;
    }

    private interface IOrder;

    private record SoupOrder : IOrder;

    private record HotSoupOrder : SoupOrder;

    private record CakeOrder : IOrder;

    private interface IDish;

    private record Soup(SoupOrder Order, ILamp Lamp) : IDish;

    private record Cake(string Note) : IDish;

    private class Confectioner : IFactory<IOrder, IDish>
    {
        public IDish Create(IOrder param) => new Cake("baked");
    }
}
