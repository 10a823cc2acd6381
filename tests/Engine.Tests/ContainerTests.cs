using Engine.Injection;

namespace Engine.Tests;

public class ContainerTests
{
    private readonly Container _outer = new();

    [Fact]
    public void OneObjectServesAllContractsOfABinding()
    {
        _outer.BindAll<Oven>();
        _outer.Bind<Baker>().AsTransient();

        Assert.Same(_outer.Resolve<Oven>(), _outer.Resolve<IHeat>());
        Assert.NotSame(_outer.Resolve<Baker>(), _outer.Resolve<Baker>());
        Assert.Same(_outer.Resolve<IHeat>(), _outer.Resolve<Baker>().Heat);
    }

    [Fact]
    public void AChildSeesItsParentAndReplacesBindingsForItself()
    {
        _outer.Bind<IHeat>().To<Oven>();
        _outer.Bind<Baker>();
        var inner = new Container(_outer);
        Assert.Same(_outer.Resolve<IHeat>(), inner.Resolve<IHeat>());

        inner.Bind<IHeat>().To<Campfire>();

        Assert.IsType<Campfire>(inner.Resolve<IHeat>());
        // A service lives where it is bound, whoever asks for it.
        Assert.IsType<Oven>(inner.Resolve<Baker>().Heat);
        Assert.True(inner.HasBinding<Baker>());
        Assert.False(inner.HasBinding<Baker>(includeParents: false));
    }

    [Fact]
    public void ListsKeepTheOrderOfBindingAndTheirEmptyPlaces()
    {
        var fire = new Campfire();
        _outer.Bind<IHeat>().ToInstance(fire);
        _outer.Bind<IHeat>().ToInstance(null);
        var inner = new Container(_outer);
        inner.Bind<IHeat>().To<Oven>();
        inner.Bind<Kitchen>();

        Assert.Equal([fire, null, inner.Resolve<Kitchen>().Heats[2]], inner.Resolve<Kitchen>().Heats);
        Assert.IsType<Oven>(inner.Resolve<Kitchen>().Heats[2]);
        Assert.Single(inner.Resolve<Kitchen>().OwnHeats);
    }

    [Fact]
    public void GettersAreReadOnceOrEachTime()
    {
        var store = new Store { Heat = new Oven() };
        _outer.Bind<Store>().ToInstance(store);
        _outer.Bind<IHeat>().ToGetter<Store>(owner => owner.Heat);
        _outer.Bind<Oven>().ToGetter<Store>(owner => owner.Heat as Oven).AsTransient();
        var first = _outer.Resolve<IHeat>();
        Assert.Same(first, _outer.Resolve<Oven>());

        store.Heat = null;

        Assert.Same(first, _outer.Resolve<IHeat>());
        Assert.False(_outer.TryResolve<Oven>(out _));
    }

    [Fact]
    public void FillsBaseFieldsFirstAndCallsAnOverrideOnce()
    {
        _outer.Bind<IHeat>().To<Oven>();
        var apprentice = new Apprentice();

        _outer.Inject(apprentice);

        Assert.Equal(["Oven, none"], apprentice.Calls);
    }

    [Fact]
    public void AnErrorNamesTheWholeChain()
    {
        _outer.Bind<Baker>();
        _outer.Bind<Shop>();

        var error = Assert.Throws<InjectionException>(() => _outer.Resolve<Shop>());

        Assert.Equal("IHeat is not bound\n  needed by Baker (heat)\n  needed by Shop (_baker)", error.Message);
        // What failed is made anew once the fault is mended.
        _outer.Bind<IHeat>().To<Oven>();
        Assert.IsType<Oven>(_outer.Resolve<Shop>().Baker.Heat);
    }

    [Fact]
    public void AServicesOwnErrorReachesTheCallerAsItIs()
    {
        _outer.Bind<Bomb>();

        Assert.Throws<TimeoutException>(() => _outer.Resolve<Bomb>());
        Assert.Throws<TimeoutException>(() => _outer.Inject(new Fuse()));
    }

    [Fact]
    public void RefusesCirclesOfConstructorsButNotOfFields()
    {
        _outer.Bind<Hen>();
        _outer.Bind<Egg>();
        _outer.Bind<Left>();
        _outer.Bind<Right>();

        Assert.StartsWith("Hen needs itself before it is made", Assert.Throws<InjectionException>(() => _outer.Resolve<Hen>()).Message);
        Assert.Same(_outer.Resolve<Left>(), _outer.Resolve<Left>().Other.Other);
    }

    [Fact]
    public void FactoriesHandTheirArgumentOn()
    {
        _outer.Bind<IHeat>().To<Oven>();
        _outer.BindFactory<Cake.Factory>();
        var inner = new Container(_outer);
        inner.BindFactory<Cake.Factory>().ToFactory<Confectioner>();

        var cake = _outer.Resolve<IFactory<string, Cake>>().Create("plum");

        Assert.Equal(("plum", _outer.Resolve<IHeat>()), (cake.Taste, cake.Heat));
        Assert.Equal("plum with cream", inner.Resolve<Cake.Factory>().Create("plum").Taste);
    }

    [Fact]
    public void MakesNonLazyServicesAtTheStartAndAtOnceAfterIt()
    {
        var made = new List<string>();
        _outer.Bind<Oven>().OnMade((_, _) => made.Add("oven")).NonLazy();
        _outer.Bind<Baker>().NonLazy();
        Assert.Empty(made);

        // The baker lacks his fire, which must not keep others from working.
        using (var log = new LogLines())
        {
            _outer.Start();
            Assert.StartsWith("IHeat is not bound", Assert.Single(log.Lines));
        }
        _outer.Bind<Campfire>().OnMade((_, _) => made.Add("campfire")).NonLazy();

        Assert.Equal(["oven", "campfire"], made);
    }

    [Fact]
    public void ALazyServiceIsMadeWhenSomebodyLooksAtIt()
    {
        var made = 0;
        _outer.Bind<IHeat>().To<Oven>().OnMade((_, _) => made++);
        var heat = _outer.Resolve<Lazy<IHeat>>();
        Assert.Equal(0, made);
        Assert.Same(_outer.Resolve<IHeat>(), heat.Value);
        Assert.Throws<InjectionException>(_outer.Resolve<Lazy<Baker>>);
    }

    private interface IHeat;

    private class Oven : IHeat;

    private class Campfire : IHeat;

    private class Baker(IHeat heat)
    {
        public IHeat Heat => heat;
    }

    private class Shop
    {
        [Inject] private Baker _baker = null!;

        public Baker Baker => _baker;
    }

    private class Kitchen(IReadOnlyList<IHeat?> heats, [Inject(Local = true)] IHeat[] ownHeats)
    {
        public IReadOnlyList<IHeat?> Heats => heats;
        public IHeat[] OwnHeats => ownHeats;
    }

    private class Store
    {
        public IHeat? Heat { get; set; }
    }

    private class Worker
    {
        [Inject] protected IHeat Heat { get; private set; } = null!;

        public List<string> Calls { get; } = [];

        [Inject]
        protected virtual void Init() => Calls.Add("worker");
    }

    private class Apprentice : Worker
    {
        [Inject(Optional = true)] private Baker? _teacher = null;

        [Inject]
        protected override void Init() => Calls.Add($"{Heat.GetType().Name}, {_teacher?.ToString() ?? "none"}");
    }

    private class Bomb
    {
        public Bomb() => throw new TimeoutException();
    }

    private class Fuse
    {
        [Inject]
        public void Burn() => throw new TimeoutException();
    }

    private record Hen(Egg Egg);

    private record Egg(Hen Hen);

    private class Left
    {
        [Inject] public Right Other { get; private set; } = null!;
    }

    private class Right
    {
        [Inject] public Left Other { get; private set; } = null!;
    }

    private class Cake(IHeat heat, string taste)
    {
        public IHeat Heat => heat;
        public string Taste => taste;

        public sealed class Factory : BoundFactory<string, Cake>;
    }

    private class Confectioner(IHeat heat) : IFactory<string, Cake>
    {
        public Cake Create(string param) => new(heat, $"{param} with cream");
    }
}
