/*
 * Checks what a slot generator produces from its pattern: queued items first, then items drawn by
 * weight, and chips whose colour is left open. The constructor puts _pattern into a level design
 * and a session before GeneratorSystem is resolved. Each test then fills the same _pattern object
 * and calls SetUp to get a generator that points to it. There is one slot, and the tests mostly
 * ask for items without spawning them.
 */
using NSubstitute;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Game.Tests.Match3Engine;

public sealed class GeneratorTests : IDisposable
{
    private readonly EngineServices _services = new(
        """_slotSize="1" _chipGenerationYOffset="2" """,
        ("slot", "<Object><Slot/></Object>"),
        ("chip", """<Object><ColorChip _pooling="enable" _view="#View"/><Object name="View"><ColorChipView/></Object></Object>"""),
        ("acorn", """<Object><MockColorChip _pooling="enable"/></Object>"""),
        ("generator", """<Object><SlotGenerator _pooling="enable"/></Object>"""));

    private readonly GeneratorSystem _generators;
    private readonly Slot _slot;
    /// <summary>
    /// The PatternId must match the "index" that SetUp passes, since this is how the generator
    /// finds its pattern. A queue is said to exist, but it stays empty unless a test fills it, and
    /// then the weights decide from the start.
    /// </summary>
    private readonly GeneratorPatternData _pattern = new() { PatternId = 3, IsQueueExist = true };

    public GeneratorTests()
    {
        var resources = _services.Container.Resolve<IMatch3ResourcesProvider>();
        resources.DefaultChip.Returns(_services.Content.GetTemplate<ColorChip>("chip")!);
        var design = new LevelDesign();
        design.AddGeneratorPattern(new GeneratorPatternsList { Patterns = [_pattern] });
        var session = new SessionInfo(design, 1, PresetColorChipData.Default, resources, _services.Session) { Design = design };
        _services.Session.CurrentSessionInfo.Returns(session);
        _slot = _services.Content.Emit<Slot>("slot")!;
        _services.Container.BindAll<GeneratorSystem>();
        _generators = _services.Container.Resolve<GeneratorSystem>();
    }

    /// <summary>
    /// One round of the queue is two acorns and a chip, as an entry without a Count gives one item.
    /// Without a loop the weighted red chip follows for good; with it, seven items make two rounds
    /// and one acorn more.
    /// </summary>
    [Theory]
    [InlineData(false, "acorn acorn chip chip chip chip chip")]
    [InlineData(true, "acorn acorn chip acorn acorn chip acorn")]
    public void TheQueueComesFirst(bool isLooped, string expected)
    {
        _pattern.IsQueueLooped = isLooped;
        _pattern.QueueItemsParameters = [new() { ChipName = "acorn", Count = 2 }, new() { ChipName = "chip" }];
        _pattern.PatternItemsParameters = [Weighted(ItemColor.Red, 1)];
        var generator = SetUp();
        // The second life uses a generator emitted after the first was killed and returned to the
        // pool. It must begin the queue again and not go on from the old position.
        for (var life = 0; life < 2; life++)
        {
            Assert.Equal(expected, string.Join(' ', Enumerable.Range(0, 7).Select(_ => _generators.GetItemForGeneration(generator, true)!.ChipName)));
            generator.Kill();
            Assert.DoesNotContain(generator, SlotGenerator.All);
            generator = SetUp();
        }
    }

    [Fact]
    public void WeightsDecideAmongColourChipsOnly()
    {
        _pattern.PatternItemsParameters = [Weighted(ItemColor.Red, 60), Weighted(ItemColor.Blue, 40), new() { ChipName = "acorn", Weight = 50 }];
        var generator = SetUp();
        var reds = Enumerable.Range(0, 1000).Count(_ =>
            _generators.GetConfigItemColor(_generators.GetItemForGeneration(generator, true)) == ItemColor.Red);
        // Red has 60 of the 100 points held by colour chips, so about 600 of 1000 are expected,
        // with a spread of roughly 15. If the 50 of the acorn counted too, it would be 60 of 150,
        // about 400, far outside the range.
        Assert.InRange(reds, 540, 660);
        // The weight of an item that is no colour chip is set to 0 in the pattern itself.
        Assert.Equal(0, _pattern.FindItemSpawnParameter("acorn")!.Weight);
    }

    [Fact]
    public void AChipOfAnyColourTakesOneOfThePattern()
    {
        _pattern.PatternItemsParameters = [Weighted(ItemColor.Green, 10)];
        var generator = SetUp();
        // Universal stands for any colour here, so the chip takes green, the one colour in the
        // pattern. It starts 2 above its slot, as _chipGenerationYOffset says.
        Assert.True(_generators.TrySpawnChip(generator, "chip", [new("color") { ItemColor = ItemColor.Universal }]));
        Assert.Equal(ItemColor.Green, _slot.Color);
        Assert.Equal(new Vector3(0, 2, 0), _slot.Chip!.Transform.LocalPosition);

        _pattern.PatternItemsParameters = [Weighted(ItemColor.Universal, 10)];
        // Universal in the pattern is no definite colour to take, and the call reports failure.
        Assert.False(_generators.TrySpawnChip(generator, "chip", [new("color") { ItemColor = ItemColor.Universal }]));
    }

    public void Dispose() => _services.Dispose();

    private static ItemWeightedSpawnParameters Weighted(ItemColor color, int weight) =>
        new() { ChipName = "chip", Weight = weight, SpawnParameters = [new("color") { ItemColor = color }] };

    private SlotGenerator SetUp()
    {
        var generator = _services.Content.Emit<SlotGenerator>("generator")!;
        generator.ParentSlot = _slot;
        generator.OnSetupByContentInfo(_slot, new SlotContentData("generator", SlotContentData.Type.Modifier, [new("index") { Int = 3 }]));
        return generator;
    }
}
