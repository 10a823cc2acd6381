/*
 * Fixes the rules of the small records that levels are made of: parameters, slot contents, slots
 * and extensions. A parameter stores its number as a float and derives integer and boolean from
 * it. Contents and extensions look parameters and slots up by key, and some of these lookups add
 * what is missing, so the order of calls within a test matters.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using LevelExtensionInfo = Orvat.DeveVudodad.Match3.Impl.Core.BaseLevelExtension.LevelExtensionInfo;
using Type = Orvat.DeveVudodad.Match3.Impl.Core.SlotContentData.Type;

namespace Game.Tests.Match3Engine;

public class LevelRecordTests
{
    /// <summary>
    /// A half goes to the even neighbour, so 2.5 gives 2 while 3.5 gives 4.
    /// </summary>
    [Theory]
    [InlineData(2.5f, 2)]
    [InlineData(3.5f, 4)]
    [InlineData(-2.5f, -2)]
    public void HalvesAreRoundedToTheEvenNumber(float stored, int read) =>
        Assert.Equal(read, new LevelParameter("Count") { Float = stored }.Int);

    /// <summary>
    /// True means 1 within a small tolerance: 0.9999995 passes, 0.99 does not, and neither does any
    /// other number such as 2.
    /// </summary>
    [Theory]
    [InlineData(0.9999995f, true)]
    [InlineData(0.99f, false)]
    [InlineData(2, false)]
    public void OnlyOneIsTrue(float stored, bool read) =>
        Assert.Equal(read, new LevelParameter("active") { Float = stored }.Bool);

    /// <summary>
    /// Names must agree first. Then text, number, colour and coordinate are tried in this order,
    /// and the first that is set decides alone, so equal texts hide different numbers. Yellow does
    /// not count as set: there the coordinate still decides, unlike with red.
    /// </summary>
    public static TheoryData<LevelParameter, LevelParameter, bool> Parameters => new()
    {
        { new("p") { Text = "a", Float = 1 }, new("p") { Text = "a", Float = 2 }, true },
        { new("p") { Text = "a" }, new("p"), false },
        { new("p") { Float = 2, ItemColor = ItemColor.Red }, new("p") { Float = 2 }, true },
        { new("p") { ItemColor = ItemColor.Red, Coordinate = Int2.Up }, new("p") { ItemColor = ItemColor.Red }, true },
        { new("p") { ItemColor = ItemColor.Yellow, Coordinate = Int2.Up }, new("p") { ItemColor = ItemColor.Yellow }, false },
        { new("p"), new("q"), false },
    };

    [Theory]
    [MemberData(nameof(Parameters))]
    public void ParametersAreComparedByTheFirstValueThatIsSet(LevelParameter one, LevelParameter other, bool equal)
    {
        Assert.Equal(equal, one.Equals(other));
        Assert.Equal(equal, other.Equals(one));
    }

    [Fact]
    public void AskingForAMissingParameterAddsIt()
    {
        var content = new SlotContentData("ColorChip", Type.Chip);
        // The Try methods must come first, because they leave the content unchanged while the
        // indexer below adds the parameter.
        Assert.False(content.TryGetParameter("color", out _) || content.TryGetId(out _));
        Assert.Equal(ItemColor.Unknown, content["color"].ItemColor);
        Assert.True(content.HasParameter("color"));
    }

    [Fact]
    public void ContentsAreEqualWhateverTheOrderOfTheirParameters()
    {
        var one = new SlotContentData("Crate", Type.Block) { parameters = [new("layer") { Float = 2 }, new("index") { Float = 1 }] };
        var other = one.Clone();
        other.parameters.Reverse();
        Assert.True(one.Equals(other));

        other["index"].Int = 3;
        Assert.False(one.Equals(other));
        // The list was reversed, so this removes "index". Strict equality then fails on the
        // missing parameter, while IsEqualsWithExistedParameters passes over it.
        other.parameters.RemoveAt(0);
        Assert.False(one.Equals(other));
        Assert.True(one.IsEqualsWithExistedParameters(other));
    }

    [Fact]
    public void ASlotHasOneChip()
    {
        var slot = new SlotSettings(1, 2) { content = [new("a", Type.Chip), new("LargeGenerator", Type.Modifier), new("b", Type.Chip)] };
        // Replaces both chips at once and leaves the generator. The new content comes with
        // Type.Unknown and must still serve as the slot's chip when the colour is set and read.
        slot.Chip = new SlotContentData("c", Type.Unknown);
        slot.ChipColor = ItemColor.Red;
        Assert.Equal(["LargeGenerator", "c"], slot.content.Select(content => content.name));
        Assert.Equal(ItemColor.Red, slot.Clone().ChipColor);

        // HasContent accepts a part of the name, here of "LargeGenerator", but TryGetSlotContent
        // wants the whole name.
        Assert.True(slot.HasContent("Generator", out _));
        Assert.False(slot.TryGetSlotContent("Generator", out _));
    }

    [Fact]
    public void AnExtensionKeepsTheFirstSettingsOfASlot()
    {
        var place = new Int2(2, 3);
        var first = new SlotExtension(place);
        // Two entries for the same place: lookup and enumeration must both show only the first.
        var info = new LevelExtensionInfo("Walls") { slotParameters = [first, new SlotExtension(place)] };
        Assert.Same(first, info[place]);
        Assert.Same(first, Assert.Single(info));
        // The second argument asks for a missing entry to be added, which is refused for an
        // undefined position.
        Assert.Null(info[Int2.Undefined, true]);
        Assert.Null(info[Int2.Zero]);

        var added = info[Int2.Zero, true]!;
        Assert.Same(added, info[Int2.Zero, true]);
        Assert.Equal([first, added], info);

        var copy = info.Clone();
        Assert.True(info.Equals(copy));
        // The clone needs parameters of its own, or this change would show up in the entry added
        // above.
        copy[Int2.Zero]!["v"].Bool = true;
        Assert.False(added.HasParameter("v"));

        // Assigning null removes the place altogether; the hidden second entry must not come
        // forward.
        info[place] = null;
        Assert.Equal([added], info);
        Assert.Null(info[place]);
    }

    [Fact]
    public void ParameterNamesKeepTheirNumbers()
    {
        var names = LevelItemAttributes.IdToAttributeMap;
        // The ids run from 0 to 24 without a gap, and a few are checked by name, so that a shifted
        // list is noticed.
        Assert.Equal(Enumerable.Range(0, 25), names.Keys);
        Assert.Equal(["Count", "collection_targets", "SizeY", "spawnedLayer"], new[] { 2, 9, 18, 24 }.Select(id => names[id]));
    }
}
