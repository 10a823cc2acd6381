using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.HollinOfUsko.LocalABTest.Data;

namespace Game.Tests.Quests;

public sealed class QuestTreeTests
{
    /// <summary>Quests are letters, disabled ones small; an edge may have a condition: "A-B A-C:blue".</summary>
    internal static QuestTree Tree(string edges)
    {
        var tree = new QuestTree();
        foreach (var name in edges.Split(' ', StringSplitOptions.RemoveEmptyEntries).SelectMany(edge => new[] { edge[0], edge[2] }).Distinct())
            tree.QuestTreeVertices.Add(new QuestVertex { Id = Id(name), IsEnabled = char.IsUpper(name) });
        foreach (var edge in edges.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            tree.QuestTreeEdges.Add(new QuestEdge { Source = Id(edge[0]), Target = Id(edge[2]), Condition = edge.Length > 3 ? edge[4..] : "" });
        return tree;
    }

    [Theory]
    [InlineData("A-B B-C C-D", "A", "B C D", "C D")]
    [InlineData("A-x x-B", "A", "B", "")]
    [InlineData("A-B A-C B-D C-D", "A", "B C D", "D")]
    [InlineData("R-Q S-Q", "R S", "Q", "")]
    [InlineData("A-B X-Y Y-X", "A", "B", "")]
    public void QuestsFollowEachOther(string edges, string first, string afterFirst, string afterNext)
    {
        var model = Model(edges);
        Assert.Equal(first, Names(model.GetFirstNodesId()));
        Assert.Equal(afterFirst, Names(model.GetAllNodesAbove("AR".Select(Id).Where(model.HasNode))));
        Assert.Equal(afterNext, Names(model.GetAllNodesAbove(model.GetFirstNodesId().SelectMany(model.GetNext))));
    }

    [Fact]
    public void ADisabledQuestIsPassedOver()
    {
        var model = Model("A-x x-B x-y y-C");
        Assert.Equal("B C", Names(model.GetNext(Id('A'))));
        Assert.Equal("A", Names(model.GetPrevious(Id('C'))));
        Assert.Equal("A", Names(model.GetAllNodesBelow(Id('C'))));
    }

    [Theory]
    [InlineData("blue", "A B C D E")]
    [InlineData("Blue", "A D E")]
    [InlineData("", "A D E")]
    public void AClosedWayTakesWithItWhatOnlyItLeadsTo(string variant, string left)
    {
        var model = Model("A-B:blue_way B-C A-D C-E D-E", new ABTestSave { CurrentVariant = variant, CurrentAbTest = variant.Length > 0 ? "way" : "" });
        Assert.Equal(left, Names("ABCDE".Select(Id).Where(model.HasNode)));
    }

    [Fact]
    public void WhatLiesBetweenAndBesideIsFound()
    {
        Assert.Equal("B C", Names(Model("A-B B-C C-D").GetGap([Id('A')], Id('D'))));
        var fork = Model("A-B B-C A-E E-F");
        Assert.Equal("E", Names(fork.FindAvailableNodesInParallelBranchesByAvailable([Id('C')])));
        Assert.Equal("", Names(Model("A-B A-C D-C").FindAvailableNodesInParallelBranchesByAvailable([Id('B')])));
    }

    [Fact]
    public void ReplacementsAreFollowedToTheirEnd()
    {
        var tree = new QuestTree { RemovedQuests = { [5] = 7, [7] = 9, [1] = 2, [2] = 1 } };
        Assert.Equal((9, 9, 4), (tree.ChangeRemovedNodeId(5), tree.ChangeRemovedNodeId(7), tree.ChangeRemovedNodeId(4)));
        Assert.InRange(tree.ChangeRemovedNodeId(1), 1, 2);
    }

    internal static int Id(char name) => char.ToUpperInvariant(name) - 'A';

    internal static string Names(IEnumerable<int> ids) => string.Join(' ', ids.Select(id => (char)('A' + id)));

    private static QuestTreeModel Model(string edges, IQuestEdgeCondition? condition = null) => new(Tree(edges), [condition, null]);
}
