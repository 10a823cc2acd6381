/*
 * Pins down which item colours match, how they are displayed and how ColorChanger replaces
 * placeholder colours with real ones. Each placeholder group lists the colours it may take, and
 * the changer settles on one per group when it is built. Log lines are captured for every test, so
 * a test can also prove that nothing was logged.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features;

namespace Game.Tests.Match3Engine;

public sealed class ItemColorTests : IDisposable
{
    private const ItemColor A = ItemColor.UniversalPattern_1;
    private const ItemColor B = ItemColor.UniversalPattern_2;

    private readonly LogLines _log = new();

    public void Dispose() => _log.Dispose();

    [Theory]
    [InlineData(ItemColor.Red, ItemColor.Red, true)]
    [InlineData(ItemColor.Red, ItemColor.Blue, false)]
    [InlineData(ItemColor.Red, ItemColor.Universal, true)]
    [InlineData(ItemColor.Universal, ItemColor.Universal, true)]
    [InlineData(ItemColor.Universal, ItemColor.UniversalPattern_1, false)]
    [InlineData(ItemColor.Uncolored, ItemColor.Uncolored, false)]
    [InlineData(ItemColor.Unknown, ItemColor.Universal, false)]
    public void OnlyColoursThatAChipCanHaveMatch(ItemColor first, ItemColor second, bool matches)
    {
        // Asked both ways round, since the order of the two colours must not matter.
        Assert.Equal(matches, ItemColorUtils.IsMatchableWith(first, second));
        Assert.Equal(matches, ItemColorUtils.IsMatchableWith(second, first));
    }

    [Fact]
    public void AColourThatCannotBeShownIsLoggedAndClear()
    {
        // A placeholder is drawn in opaque black without a log line; Universal has no display
        // colour, so it becomes fully transparent and is logged.
        Assert.Equal(new Color(0, 0, 0, 1), ItemColorUtils.ToDisplayColor(ItemColor.UniversalPattern_3));
        Assert.Empty(_log.Lines);
        Assert.Equal(new Color(0, 0, 0, 0), ItemColorUtils.ToDisplayColor(ItemColor.Universal));
        Assert.Contains("Universal", Assert.Single(_log.Lines));
    }

    [Fact]
    public void PlaceholdersNeverShareAColour()
    {
        var results = new HashSet<(ItemColor, ItemColor)>();
        // The choice is random, so it is repeated until both possible outcomes can be expected to
        // have turned up.
        for (var i = 0; i < 50; i++)
        {
            var changer = Change(Group(A, ItemColor.Red, ItemColor.Green), Group(B, ItemColor.Red, ItemColor.Green));
            results.Add((changer.ChangeColor(A), changer.ChangeColor(B)));
            // GetInstantColor goes the other way, from the chosen colour back to its placeholder;
            // a colour that belongs to no group passes through unchanged.
            Assert.Equal(A, changer.GetInstantColor(changer.ChangeColor(A)));
            Assert.Equal(ItemColor.Blue, changer.GetInstantColor(ItemColor.Blue));
            Assert.Equal(ItemColor.Blue, changer.ChangeColor(ItemColor.Blue));

            changer.IsChangeColorsEnabled = false;
            Assert.Equal(A, changer.ChangeColor(A));
        }
        Assert.Equal([(ItemColor.Green, ItemColor.Red), (ItemColor.Red, ItemColor.Green)], results.Order());
    }

    [Fact]
    public void PlaceholdersThatCannotAllBeColouredStay()
    {
        // Both groups can only be red, so no distinct assignment exists; then neither is coloured,
        // not even the first.
        var changer = Change(Group(A, ItemColor.Red), Group(B, ItemColor.Red));
        Assert.Equal("#ColorChanger# Unable to set any color for PatternColor 1002", Assert.Single(_log.Lines));
        Assert.Equal([A, B], [changer.ChangeColor(A), changer.ChangeColor(B)]);
    }

    private static ColorChanger Change(params ColorGroup[] groups) => new(groups, PresetColorChipData.Default);

    private static ColorGroup Group(ItemColor placeholder, params List<ItemColor> colors) =>
        new() { GroupId = (int)placeholder, SelectedColors = colors };
}
