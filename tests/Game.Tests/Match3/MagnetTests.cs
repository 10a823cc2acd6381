using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class MagnetTests : LevelTest
{
    private const int Row = 2;

    public MagnetTests() => Start("lawn");

    /// <summary>Whichever of them is hit.</summary>
    [Theory]
    [InlineData("first first first")]
    [InlineData("first other first")]
    [InlineData("both first")]
    public void MagnetsMeetWhenTheirRainbowIsEatenUpAndSweepTheField(string hits)
    {
        var (first, other) = Build(length: 3);
        Assert.Equal((3, 3), (first.Layer, other.Layer));
        var lives = Slots.All.Select(slot => slot.Chip).OfType<BaseSlotContent>().ToDictionary(chip => chip, chip => chip.Life);
        foreach (var hit in hits.Split(' '))
        {
            Rule.IncreaseMatchDate();
            foreach (var magnet in hit == "both" ? [first, other] : hit == "first" ? [first] : (UskoMagnet[])[other])
                magnet.ParentSlot!.HitAndShowScoreEffect(HitReason.BombExplosion, null);
            Host.Step(45);
        }
        WaitForMove();
        Assert.All(Slots.All, slot => Assert.True(slot.Block is null && slot.Chip is not null, $"{slot}"));
        Assert.All(lives, chip => Assert.True(chip.Key.Life > chip.Value, $"{chip.Key} was left out"));
        AssertNothingIsHeld();
        Assert.False(Services.Resolve<IComeBackLocker>().IsComeBackLocked);
    }

    [Fact]
    public void MatchesOfTheirColourPullThemAndThenBothTakeTheNextOne()
    {
        var (first, other) = Build(length: 3);
        var color = first.Color;
        foreach (var position in (Int2[])[new(0, Row + 1), new(1, Row + 1), new(2, Row + 2)])
            ((IColored)Slots[position]!.Chip!).Color = color;
        Play(new Int2(2, Row + 2), new Int2(2, Row + 1));
        Assert.Equal(2, first.Layer);
        Assert.NotEqual(color, first.Color);
        Assert.Equal(first.Color, other.Color);
    }

    [Fact]
    public void WhatHasNoOtherEndIsLeftOut()
    {
        Put("Magnet", 0, new LevelParameter("color") { ItemColor = ItemColor.Red }).PostFieldInitialize();
        Put("MagnetRainbow", 5, new LevelParameter("side") { Int = (int)Side.Right }).PostFieldInitialize();
        Assert.Empty(ILiveContent.GetAll<BaseBlock>());
    }

    private (UskoMagnet First, UskoMagnet Other) Build(int length)
    {
        var color = new LevelParameter("color") { ItemColor = ItemColor.Green };
        List<BaseBlock> blocks = [Put("Magnet", 0, color)];
        for (var x = 1; x <= length; x++)
            blocks.Add(Put("MagnetRainbow", x, new LevelParameter("side") { Int = (int)Side.Right }));
        blocks.Add(Put("Magnet", length + 1, color));
        blocks.ForEach(block => block.PostFieldInitialize());
        return ((UskoMagnet)blocks[0], (UskoMagnet)blocks[^1]);
    }

    private BaseBlock Put(string name, int x, LevelParameter parameter)
    {
        var slot = Slots[x, Row]!;
        slot.Chip!.Kill();
        return Services.Resolve<Match3Field>().CreateNewContentWithCustomSetupParameters(
            Services.Resolve<Content>().GetTemplate<BaseBlock>(name)!, slot, [parameter], Vector3.Zero);
    }
}
