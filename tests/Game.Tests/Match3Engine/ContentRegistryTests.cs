using Engine.Injection;
using NSubstitute;
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Assets;
using R3;

namespace Game.Tests.Match3Engine;

public sealed class ContentRegistryTests : IDisposable
{
    private readonly TestContent _files = new(
        ("pebble.xml", """<Object position="0 0 -3"><Pebble _pooling="preloadThree"/></Object>"""),
        ("rock.xml", "<Object><Pebble/></Object>"),
        ("stones.xml", """<ContentConfigPart><contentItems><Item item="pebble"/><Item item="rock"/></contentItems></ContentConfigPart>"""),
        ("catalogue.xml", """<ContentConfigData _refContentConfigParts="stones"/>"""));

    private readonly ReactiveProperty<bool> _arePebblesAvailable = new(true);
    private readonly IMatch3Module _match3 = Substitute.For<IMatch3Module>();
    private readonly Content _content;

    public ContentRegistryTests()
    {
        var assets = Substitute.For<IAssets>();
        assets.GetAssetAvailableFlag("stones").Returns(_arePebblesAvailable);
        assets.GetAsset(Arg.Any<IAssetReference<ContentConfigPart>>()).Returns(_ => Assets.Load<ContentConfigPart>("stones"));
        var resources = Substitute.For<IMatch3ResourcesProvider>();
        resources.PoolName.Returns("Stones");
        _match3.CurrentLevelAsset.Returns(new TextAsset("beach", """{"slots": [{"position": {"x": 0, "y": 0}}]}"""u8.ToArray()));
        var selectors = Substitute.For<ILevelSelectors>();
        selectors.CurrentStartedLevelGoal.Returns(_ => null);

        var container = new Container();
        container.Bind<IMatch3Module>().ToInstance(_match3);
        container.Bind<IMatch3SessionInfoModule>().ToInstance(Substitute.For<IMatch3SessionInfoModule>());
        container.Bind<ILevelSelectors>().ToInstance(selectors);
        container.Bind<ILevelsChart>().ToInstance(Substitute.For<ILevelsChart>());
        container.Bind<IMatch3ResourcesProvider>().ToInstance(resources);
        container.Bind<IAssets>().ToInstance(assets);
        container.Bind<IContentRemoteConfig>().ToInstance(Substitute.For<IContentRemoteConfig>());
        container.Bind<ISideCharacterQuestsLauncher>().ToInstance(Substitute.For<ISideCharacterQuestsLauncher>());
        container.Bind<ISound>().ToInstance(Substitute.For<ISound>());
        container.Bind<BaseMatch3SceneSubmodule>(typeof(BaseMatch3SceneSubmodule), typeof(IMatch3Scene))
            .ToInstance(Substitute.For<BaseMatch3SceneSubmodule>(new object?[11]));
        container.Bind<ContentConfigData>().ToInstance(Assets.Load<ContentConfigData>("catalogue")!);
        container.BindAll<ContentConfig>();
        container.BindAll<Content>();
        _content = container.Resolve<Content>();
        _content.Initialize();
    }

    [Fact]
    public void AKilledContentIsHandedOutAgainAndAnUnpooledOneIsNot()
    {
        Assert.Equal(3, ObjectPool.Find("Stones")!.Templates["pebble"].Count);

        var pebble = _content.Emit<Pebble>("pebble")!;
        pebble.SceneObject.Name = "Worn";
        pebble.Kill();
        pebble.Kill();
        Assert.False(pebble.SceneObject.IsActive);
        var again = _content.Emit<Pebble>("pebble")!;
        Assert.Same(pebble, again);
        Assert.Equal((2, "pebble"), (again.Lives, again.SceneObject.Name));

        // An instance stands for its template.
        var other = _content.Emit(again);
        Assert.NotSame(again, other);
        Assert.Equal([again, other], ILiveContent.GetAll<Pebble>());

        var rock = _content.Emit<Pebble>("rock")!;
        rock.Kill();
        FrameLoop.Step(0.1f);
        Assert.False(rock.Exists());
        Assert.Throws<KeyNotFoundException>(() => _content.Emit<Pebble>("Pebble"));
    }

    [Fact]
    public void TheCatalogueFollowsItsParts()
    {
        Assert.Equal(2, _content.GetTemplateList<Pebble>().Count);
        _arePebblesAvailable.Value = false;
        Assert.Null(_content.GetTemplate<Pebble>("pebble"));
        _arePebblesAvailable.Value = true;
        Assert.NotNull(_content.GetTemplate<Pebble>("pebble"));
    }

    public void Dispose()
    {
        _content.Dispose();
        _files.Dispose();
    }

    public sealed class Pebble : ILiveContent
    {
        public int Lives { get; private set; }

        public override void Initialize()
        {
            base.Initialize();
            Lives++;
        }
    }
}
