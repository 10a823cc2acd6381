/*
 * Checks the content registry: pooling of killed contents, lookup of templates by type and name,
 * and the nesting order of blocks. EngineServices turns the small templates below into a real
 * catalogue, and the two nested classes are the components those templates name. Pebble counts its
 * initializations, which tells a reused instance from a new one.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Game.Tests.Match3Engine;

public sealed class ContentRegistryTests : IDisposable
{
    private readonly EngineServices _services = new(
        "_blockersNestingPriorities=\"ice, crate\"",
        ("pebble", """<Object position="0 0 -3"><Pebble _pooling="preloadThree"/></Object>"""),
        ("rock", "<Object><Pebble/></Object>"),
        ("ice", "<Object><Obstacle/></Object>"),
        ("crate", """<Object><Obstacle _pooling="preloadThree"/></Object>"""));

    private Content Content => _services.Content;

    [Fact]
    public void AKilledContentIsHandedOutAgainAndAnUnpooledOneIsNot()
    {
        Assert.Equal(3, ObjectPool.Find("Contents")!.Templates["pebble"].Count);

        var pebble = Content.Emit<Pebble>("pebble")!;
        pebble.SceneObject.Name = "Worn";
        // The second Kill must change nothing. Had it put the pebble into the pool twice, the two
        // emits below would hand out the same object.
        pebble.Kill();
        pebble.Kill();
        Assert.False(pebble.SceneObject.IsActive);
        var again = Content.Emit<Pebble>("pebble")!;
        Assert.Same(pebble, again);
        // Two lives mean that Initialize ran once per Emit and not while the pool was preloaded;
        // the worn name is reset on the way.
        Assert.Equal((2, "pebble"), (again.Lives, again.SceneObject.Name));

        // An instance stands for its template.
        var other = Content.Emit(again);
        Assert.NotSame(again, other);
        Assert.Equal([again, other], ILiveContent.GetAll<Pebble>());

        var rock = Content.Emit<Pebble>("rock")!;
        rock.Kill();
        // An unpooled object is checked only after a frame has passed, which lets its destruction
        // take effect.
        FrameLoop.Step(0.1f);
        Assert.False(rock.Exists());
        Assert.Throws<KeyNotFoundException>(() => Content.Emit<Pebble>("Pebble"));
    }

    [Fact]
    public void TheCatalogueFollowsItsParts()
    {
        // Both pebble and rock carry a Pebble; the obstacles are left out. The flag then acts at
        // once, in both directions, without a new Content.
        Assert.Equal(2, Content.GetTemplateList<Pebble>().Count);
        _services.IsPartAvailable.Value = false;
        Assert.Null(Content.GetTemplate<Pebble>("pebble"));
        _services.IsPartAvailable.Value = true;
        Assert.NotNull(Content.GetTemplate<Pebble>("pebble"));
    }

    /// <summary>
    /// The priority is the place of the name in _blockersNestingPriorities: ice is 0 and crate is
    /// 1.
    /// </summary>
    [Fact]
    public void BlocksLieOverEachOtherAsTheSettingsSay() =>
        Assert.Equal([0, 1], from name in (string[])["ice", "crate"] select Content.Emit<Obstacle>(name)!.NestingPriority);

    public void Dispose() => _services.Dispose();

    public sealed class Obstacle : BaseBlock
    {
        public override bool IsChipBound => false;

        public override bool CanBeFilledWithGravity => false;

        public override bool CanItContainChip => false;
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
