using Engine.UI;
using Orvat.Framework.Gui.Impl;

namespace Game.Tests.Gui;

public sealed class ListTests : WindowTest
{
    public ListTests() => Read("Row", "<Rect><NumberRow /></Rect>");

    [Fact]
    public void ACachedListKeepsItsRowsForLater()
    {
        var list = CreateList("_isCached=\"true\"");
        list.SetData([1, 2, 3]);
        var first = list.Items![0];
        list.SetData([4]);
        Assert.Equal(["Row_0: 4"], Rows(list));
        Assert.Equal(3, list.Items.Count);

        // Someone took a row away, as rewards fly off.
        list.Items[1]!.SceneObject.DestroyNow();
        list.SetData([5, 6, 7, 8]);
        Assert.Equal(["Row_0: 5", "Row_1: 6", "Row_2: 7", "Row_3: 8"], Rows(list).Order());
        Assert.Same(first, list.Items[0]);
    }

    [Fact]
    public void APlainListIsMadeAnew()
    {
        var list = CreateList("");
        list.SetData([1, 2]);
        var first = list.Items![0];
        list.SetData([3]);
        Assert.Equal(["Row_0: 3"], Rows(list));
        Assert.NotSame(first, list.Items[0]);
        list.SetData(["text"]);
        Assert.Contains(Host.LogLines, line => line.EndsWith("doesn't receive System.String."));
        Assert.Equal(["Row_0: 3"], Rows(list));
        list.SetData(Array.Empty<int>());
        Assert.Empty(Rows(list));
    }

    [Fact]
    public void RowsMayFillASquareGrid()
    {
        var list = CreateList("_controlChildExpandSizeX=\"true\"");
        list.SetData([1, 2, 3, 4, 5]);
        Host.Step(2);
        Assert.Equal(100, list.Items![4]!.GetComponent<LayoutElement>()!.MinWidth);
    }

    private ContentFactory CreateList(string flags) =>
        Create("list", $"<Rect size=\"300 200\"><ContentFactory _prototype=\"Row\" {flags} /></Rect>").RequireComponent<ContentFactory>();

    private static IEnumerable<string> Rows(ContentFactory list) =>
        list.SceneObject.Children.Where(row => row.IsActive).Select(row => $"{row.Name}: {row.RequireComponent<NumberRow>().Number}");
}
