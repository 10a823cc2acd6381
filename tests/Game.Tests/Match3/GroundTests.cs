using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class GroundTests : LevelTest
{
    public GroundTests() => Start("lawn");

    /// <summary>Each cell is a piece, and so is each side that nothing covers, each corner of the outline, and each patch of ground beside a neighbour.</summary>
    [Theory]
    [InlineData("2,2", 0, 1 + 4 + 4)]
    [InlineData("2,2 3,2", 0, 2 + 6 + 4)]
    [InlineData("2,2 2,3", 0, 2 + 6 + 4)]
    [InlineData("2,2 3,3", 0, 2 + 8 + 8)]
    // In the inner corner, the border of one cell runs a little way along another.
    [InlineData("2,2 3,2 2,3", 0, 3 + 9 + 5 + 1 + 1)]
    // The second one hangs half a slot lower.
    [InlineData("2,2 3,2", 0.5f, 2 + 8 + 6 + 2 + 2)]
    public void EarthThatTouchesHasOneOutline(string cells, float sunken, int pieces)
    {
        var earth = cells.Split(' ').Select(cell => Put(new Int2(cell[0] - '0', cell[2] - '0'), layer: 1)).ToList();
        earth[^1].Transform.Position -= new Vector3(0, sunken * earth[^1].M3Settings.SlotSize, 0);
        var renderer = Assert.Single(ILiveContent.GetAll<GroundRendererWithOffsets>());
        renderer.Rebuild();
        Assert.Equal(pieces, renderer.SceneObject.RequireComponent<MeshRenderer>().Mesh.Triangles.Count / 6);
    }

    /// <summary>Without patches, a piece stands in each inner corner: one from the corner's own cell, and one from the cell beside the gap.</summary>
    [Theory]
    [InlineData("2,2", 1 + 4 + 4)]
    [InlineData("2,2 3,2", 2 + 6 + 4)]
    [InlineData("2,2 3,2 2,3", 3 + 8 + 5 + 2)]
    public void EarthWithItsBorderOutsideHasOneOutline(string cells, int pieces)
    {
        foreach (var cell in cells.Split(' '))
            Put(new Int2(cell[0] - '0', cell[2] - '0'), layer: 1, "Loam");
        var renderer = Assert.Single(ILiveContent.GetAll<GroundRendererWithoutOffsets>());
        renderer.Rebuild();
        Assert.Equal(pieces, renderer.SceneObject.RequireComponent<MeshRenderer>().Mesh.Triangles.Count / 6);
    }

    [Fact]
    public void EarthIsDugUpBesideAMatchAndSinksWithWhatIsBelowIt()
    {
        var (dug, sinking) = (Put(new Int2(0, 2), layer: 2), Put(new Int2(1, 4), layer: 1));
        foreach (var position in (Int2[])[new(0, 3), new(1, 3), new(2, 4)])
            ((IColored)Slots[position]!.Chip!).Color = ItemColor.Silver;
        Play(new Int2(2, 4), new Int2(2, 3));
        Assert.Equal(1, dug.Layer);
        Assert.True(sinking.IsKillInitedOnce);
        var last = Put(new Int2(5, 4), layer: 1);
        Rule.IncreaseMatchDate();
        Slots[5, 1]!.HitAndShowScoreEffect(HitReason.BombExplosion, null);
        Host.Step(30);
        WaitForMove();
        Assert.Equal(new Int2(5, 3), last.ParentSlot!.position);
        Assert.False(last.IsSwapAllowed);
    }

    private BaseLayeredChip Put(Int2 position, int layer, string piece = "Earth") => Services.Resolve<Match3Field>().CreateNewContentWithCustomSetupParameters(
        Services.Resolve<Content>().GetTemplate<BaseLayeredChip>(piece)!, Slots[position]!, [new LevelParameter("layer") { Int = layer }], Vector3.Zero);
}
