/*
 * Checks how a scroll view brings a row into sight, at once or over time. Ten rows of 100 fill a
 * content 1000 high behind a window of 300, so the content can travel from 0 to 700. The tests
 * move it through the scroller and read its position.
 */
using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Game.Tests.Gui;

public sealed class ScrollToItemTests : WindowTest
{
    private readonly ScrollView _list;
    private readonly IScrollRectEnsureVisible _scroller;

    public ScrollToItemTests()
    {
        var rows = string.Concat(Enumerable.Range(0, 10).Select(i => $"<Rect name=\"Row{i}\" size=\"100 100\" anchors=\"top\" position=\"0 {-50 - 100 * i}\" />"));
        var list = Create("list", $"""
            <Rect size="100 300">
              <RectMask /><ScrollView content="#Content" /><ScrollRectEnsureVisible _setVertical="true" _attenuationCurve="linear 0 0; 0.5 1" />
              <Rect name="Content" anchors="wide top" pivot="top" size="0 1000">{rows}</Rect>
            </Rect>
            """);
        _list = list.RequireComponent<ScrollView>();
        _scroller = list.RequireComponent<ScrollRectEnsureVisible>();
    }

    /// <summary>
    /// Offset 0 centres the row: row 4 has its middle at 450, and 450 - 150 = 300. Rows 0 and 9
    /// would need -100 and 800 and stop at the ends.
    /// </summary>
    [Theory]
    [InlineData(4, 0, 300)]
    [InlineData(4, 0.5f, 400)]
    [InlineData(0, 0, 0)]
    [InlineData(9, 0, 700)]
    public void AnItemIsLinedUpAsFarAsTheListGoes(int row, float offset, float scrolled)
    {
        _scroller.SetScrollParams(new Vector2(0.7f, offset)).PositionOnItem(Row(row));
        Assert.Equal(scrolled, _list.Content!.AnchoredPosition.Y, 0.01);
    }

    [Fact]
    public void TheListScrollsThereAndALaterWishTakesOver()
    {
        var ends = new List<Vector2>();
        _scroller.MoveOnItem(Row(0), Row(9), ends.Add);
        Host.Step(15);
        Assert.Equal(350, _list.Content!.AnchoredPosition.Y, 30f);
        _scroller.MoveOnItem(_list.NormalizedPosition, Row(4), ends.Add);
        Host.Step(40);
        Assert.Equal(300, _list.Content.AnchoredPosition.Y, 0.01);
        // Normalized positions count from the bottom: 1 - 300 / 700. The first move was replaced
        // before its end, so it never reports one.
        Assert.Equal(400 / 700f, Assert.Single(ends).Y, 0.001);
        Assert.False(_scroller.IsMovingPossible(_list.NormalizedPosition, Row(4)));
        Assert.True(_scroller.IsMovingPossible(Row(0), Row(4)));
    }

    private RectTransform Row(int number) => (RectTransform)_list.SceneObject.Find($"Content/Row{number}")!.Transform;
}
