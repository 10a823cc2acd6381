/*
 * Wires up a container in which contents can be emitted and slots filled without a scene or a
 * level. The constructor writes the given templates as content files, loads settings and catalogue
 * from them, binds substitutes for the surroundings, and then binds and initializes the real
 * Content on top. Tests reach the parts through the properties or resolve a substitute from
 * Container to give it more answers. Disposing ends Content first and the files after it.
 */
using Engine.Injection;
using NSubstitute;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Assets;
using R3;

namespace Game.Tests.Match3Engine;

/// <summary>What contents need around them, without a scene and a level: the real catalogue, registry and slots, the rest silent.</summary>
internal sealed class EngineServices : IDisposable
{
    private readonly TestContent _files;

    /// <summary>The catalogue holds those files that are templates, each by its name.</summary>
    public EngineServices(string settings, params (string Name, string Text)[] templates)
    {
        // Only texts that begin with an Object element become catalogue items. Others, such as the
        // pattern rules of ColorBoard, are still written as files and can be loaded by their name.
        var items = string.Concat(templates.Where(template => template.Text.StartsWith("<Object")).Select(template => $"""<Item item="{template.Name}"/>"""));
        // The files must exist before the first Assets.Load, which follows right below for the
        // settings.
        _files = new TestContent([
            ("settings.xml", $"<MatchThreeSettings {settings}/>"),
            ("part.xml", $"<ContentConfigPart _isForEveryLevel=\"true\"><contentItems>{items}</contentItems></ContentConfigPart>"),
            ("catalogue.xml", """<ContentConfigData _refContentConfigParts="part"/>"""),
            .. templates.Select(template => ($"{template.Name}.xml", template.Text)),
        ]);
        Settings = Assets.Load<MatchThreeSettings>("settings")!;

        var assets = Substitute.For<IAssets>();
        // The flag handed out is the reactive property itself, so a test that changes
        // IsPartAvailable reaches whoever holds the flag.
        assets.GetAssetAvailableFlag("part").Returns(IsPartAvailable);
        assets.GetAsset(Arg.Any<IAssetReference<ContentConfigPart>>()).Returns(_ => Assets.Load<ContentConfigPart>("part"));
        assets.GetAsset(Arg.Any<IAssetReference<MatchThreeSettings>>()).Returns(Settings);
        var resources = Substitute.For<IMatch3ResourcesProvider>();
        resources.PoolName.Returns("Contents");
        Match3.CurrentLevelAsset.Returns(new TextAsset("beach", """{"slots": [{"position": {"x": 0, "y": 0}}]}"""u8.ToArray()));
        var selectors = Substitute.For<ILevelSelectors>();
        selectors.CurrentStartedLevelGoal.Returns(_ => null);
        // The arguments go by position to the constructor of the abstract scene class, so they
        // must follow its parameters; the nulls are services that stay absent here.
        var scene = Substitute.For<BaseMatch3SceneSubmodule>(resources, null, Session, null, null, Match3, null);

        Container.Bind<IAssets>().ToInstance(assets);
        Container.Inject(scene);
        // One instance answers for both types, so what a test sets up on the scene also holds for
        // those who ask for IMatch3Scene.
        Container.Bind<BaseMatch3SceneSubmodule>(typeof(BaseMatch3SceneSubmodule), typeof(IMatch3Scene)).ToInstance(scene);
        Container.Bind<IMatch3Module>().ToInstance(Match3);
        Container.Bind<IMatch3SessionInfoModule>().ToInstance(Session);
        Container.Bind<IMatch3ResourcesProvider>().ToInstance(resources);
        Container.Bind<ILevelSelectors>().ToInstance(selectors);
        Container.Bind<ILevelsChart>().ToInstance(Substitute.For<ILevelsChart>());
        Container.Bind<IContentRemoteConfig>().ToInstance(Substitute.For<IContentRemoteConfig>());
        Container.Bind<ISideCharacterQuestsLauncher>().ToInstance(Substitute.For<ISideCharacterQuestsLauncher>());
        Container.Bind<ISound>().ToInstance(Substitute.For<ISound>());
        Container.Bind<ContentConfigData>().ToInstance(Assets.Load<ContentConfigData>("catalogue")!);
        Container.Bind<MatchThreeSettings>().ToInstance(Settings);
        Container.Bind<Slots>().ToInstance(Slots);
        // A null instance still counts as a binding: these two services are declared, but there is
        // nothing behind them.
        Container.Bind<SlotHitEffectPlayer>().ToInstance(null);
        Container.Bind<BoomerangsTargets>().ToInstance(null);
        Container.Bind<HitsToFloorContentConductorsDeterminer>().ToInstance(new HitsToFloorContentConductorsDeterminer());
        Container.BindAll<ContentConfig>();
        Container.BindAll<Content>();
        Container.BindAll<Match3Field>();
        Container.BindAll<TouchAndFeelAppearingSystem>();
        Container.BindAll<TouchAndFeelFallingTargetSlotProvider>();
        Container.BindAll<TouchAndFeelFallSystem>();
        // Content is resolved only when the bindings above are complete, and it must be
        // initialized before a test emits from it.
        Content = Container.Resolve<Content>();
        Content.Initialize();
    }

    public Container Container { get; } = new();

    public Content Content { get; }

    /// <summary>
    /// The same object is bound in the container, so slots that a test registers here are the ones
    /// the resolved systems work on.
    /// </summary>
    public Slots Slots { get; } = new();

    public MatchThreeSettings Settings { get; }

    public IMatch3Module Match3 { get; } = Substitute.For<IMatch3Module>();

    public IMatch3SessionInfoModule Session { get; } = Substitute.For<IMatch3SessionInfoModule>();

    public ReactiveProperty<bool> IsPartAvailable { get; } = new(true);

    public void Dispose()
    {
        Content.Dispose();
        _files.Dispose();
    }
}
