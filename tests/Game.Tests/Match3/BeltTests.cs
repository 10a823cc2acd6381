using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

/// <summary>Belts are drawn row by row, each cell as its direction and its layers.</summary>
public sealed class BeltTests : LevelTest
{
    private const int LowestRow = 2;

    public BeltTests() => Start("lawn");

    [Theory]
    [InlineData(">1 >2 >3", "3 1 2")]
    [InlineData(">1 >0 >3", "3 1 0")]
    [InlineData(">1 v2 / ^3 <4", "3 1 / 4 2")]
    // What runs into the belt's own middle ends there.
    [InlineData(">1 >2 v3 / .. ^5 <4", "5 1 2 / . 4 3")]
    public void AStepCarriesEachElementOneCellOn(string cells, string after)
    {
        var belt = Build(cells);
        belt.Move();
        Host.Step(60);
        Assert.Equal(after, Describe(belt, cells));
        Assert.All(belt.Parts, part => Assert.Equal(part.Layer > 0, part.ElementView is not null));
        Assert.False(Services.Resolve<IFieldActivity>().IsAnyActivity());
    }

    [Fact]
    public void AMatchHitsTheElementsBesideItAndThenTheBeltGoesOn()
    {
        const string cells = ">0 >2 >1 >3";
        var belt = Build(cells);
        foreach (var position in (Int2[])[new(0, LowestRow + 1), new(1, LowestRow + 1), new(2, LowestRow + 2)])
            ((IColored)Slots[position]!.Chip!).Color = ItemColor.Silver;
        Play(new Int2(2, LowestRow + 2), new Int2(2, LowestRow + 1));
        Assert.Equal("3 0 1 0", Describe(belt, cells));
    }

    [Fact]
    public void TheBeltGoesWithItsLastElement()
    {
        var belt = Build(">1 >0 >1");
        foreach (var x in (int[])[0, 1, 2])
        {
            Assert.Equal(3, Slots.All.Count(slot => slot.Block == belt));
            Rule.IncreaseMatchDate();
            Slots[x, LowestRow]!.HitAndShowScoreEffect(HitReason.BombExplosion, null);
            Host.Step(60);
        }
        WaitForMove();
        Assert.All(Slots.All, slot => Assert.IsType<ColorChip>(slot.Chip, exactMatch: false));
    }

    [Fact]
    public void BordersRunBetweenStretchesThatDoNotFeedEachOther()
    {
        var borders = Build(">1 >1 v1 / ^1 <1 <1").GetInnerBorders();
        Assert.Equal(
            [(new Int2(1, LowestRow + 1), "Right"), (new Int2(2, LowestRow + 1), "Left")],
            borders.Select(border => (border.Position, string.Join(" ", border.ConnectedSides))).OrderBy(border => border.Position.x));
        Assert.DoesNotContain(borders, border => border.IsCut);
    }

    private static IEnumerable<(Int2 Position, string Text)> Read(string cells)
    {
        var rows = cells.Split(" / ");
        return rows.SelectMany((row, y) => row.Split(' ').Select((text, x) => (new Int2(x, LowestRow + rows.Length - 1 - y), text)));
    }

    private static string Describe(UskoConveyor belt, string cells) => string.Join(" / ", cells.Split(" / ").Select((row, y) =>
        string.Join(" ", row.Split(' ').Select((_, x) => belt.Parts.FirstOrDefault(part =>
            part.Slot.position == new Int2(x, LowestRow + cells.Count(letter => letter == '/') - y))?.Layer.ToString() ?? "."))));

    private UskoConveyor Build(string cells)
    {
        var template = Services.Resolve<Content>().GetTemplate<UskoConveyorPart>("BeltPart")!;
        var parts = new List<UskoConveyorPart>();
        foreach (var (position, text) in Read(cells).Where(cell => cell.Text != ".."))
        {
            Slots[position]!.Chip!.Kill();
            parts.Add(Services.Resolve<Match3Field>().CreateNewContentWithCustomSetupParameters(
                template, Slots[position]!, [new LevelParameter("side") { Int = 2 * ">^<v".IndexOf(text[0]) }, new LevelParameter("layer") { Int = text[1] - '0' }], Vector3.Zero));
        }
        parts.ForEach(part => part.PostFieldInitialize());
        return Assert.Single(ILiveContent.GetAll<UskoConveyor>());
    }
}
