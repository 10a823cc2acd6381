namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>
/// Answers what comes before and after a quest. "Above" is later in play, "below" is earlier. A disabled quest is never among the answers:
/// its nearest enabled neighbours stand in for it.
/// </summary>
public sealed class QuestTreeModel
{
    private readonly IQuestTree _tree;
    private readonly OrderedDictionary<int, Node> _nodes = [];

    /// <summary>All that can be reached, parents before their children.</summary>
    private readonly int[] _levels;

    /// <exception cref="ArgumentException">Two quests have one id.</exception>
    /// <exception cref="KeyNotFoundException">An edge begins or ends at no quest.</exception>
    public QuestTreeModel(IQuestTree tree, List<IQuestEdgeCondition?> conditions)
    {
        _tree = tree;
        foreach (var vertex in tree.QuestTreeVertices)
            _nodes.Add(vertex.Id, new Node(vertex.Id, vertex.IsEnabled));
        foreach (var edge in tree.QuestTreeEdges)
        {
            _nodes[edge.Target].In.Add(_nodes[edge.Source]);
            _nodes[edge.Source].Out.Add(_nodes[edge.Target]);
        }
        // Who takes part in no test has no condition, and no part of the save for it.
        RemoveClosedEdges([.. conditions.Select(condition => condition?.Condition).OfType<string>()]);
        _levels = SortByLevels();
    }

    public IEnumerable<int> ChangeRemovedNodeId(IEnumerable<int> ids) => ids.Select(_tree.ChangeRemovedNodeId);

    public IEnumerable<int> GetFirstNodesId() => _levels.TakeWhile(id => _nodes[id].In.Count == 0);

    public bool IsNodeEnabled(int id) => _nodes[id].IsEnabled;

    public bool HasNode(int id) => _nodes.ContainsKey(id);

    public IEnumerable<int> GetNext(int id) => NearestEnabled(_nodes[id].Out, Above).Select(node => node.Id);

    public IEnumerable<int> GetPrevious(int id) => NearestEnabled(_nodes[id].In, Below).Select(node => node.Id);

    public IEnumerable<int> GetAllNodesAbove(IEnumerable<int> ids) => CollectInLevelOrder(ids, Above);

    public IEnumerable<int> GetAllNodesBelow(IEnumerable<int> ids) => CollectInLevelOrder(ids, Below);

    /// <summary>The nearest first.</summary>
    public IReadOnlyList<int> GetAllNodesBelow(int id) =>
        Collect(_nodes[id].In.SelectMany(parent => NearestEnabled([parent], Below).Union(NearestEnabled(parent.In, Below))), Below);

    /// <summary>What lies between the first quests and the last one.</summary>
    public IEnumerable<int> GetGap(IEnumerable<int> startIds, int endId)
    {
        var below = GetAllNodesBelow(endId).ToHashSet();
        return GetAllNodesAbove(startIds).Where(below.Contains);
    }

    /// <summary>What should be open beside the open quests, because all that leads to it lies behind the player.</summary>
    public IReadOnlyList<int> FindAvailableNodesInParallelBranchesByAvailable(IEnumerable<int> availableIds)
    {
        HashSet<int> available = [.. availableIds];
        return FindOpen([.. GetAllNodesBelow(available)], available);
    }

    public IReadOnlyList<int> FindAvailableNodesInParallelBranchesByCompleted(IEnumerable<int> completedIds) => FindOpen([.. completedIds], []);

    private static IEnumerable<Node> Above(Node node) => node.Out;

    private static IEnumerable<Node> Below(Node node) => node.In;

    private static IEnumerable<Node> NearestEnabled(IEnumerable<Node> nodes, Func<Node, IEnumerable<Node>> onwards) =>
        nodes.SelectMany(node => node.IsEnabled ? [node] : NearestEnabled(onwards(node), onwards));

    /// <summary>Finds all that lies beyond, the nearest first.</summary>
    private static List<int> Collect(IEnumerable<Node> start, Func<Node, IEnumerable<Node>> onwards)
    {
        var found = new List<int>();
        var seen = new HashSet<int>();
        var waiting = new Queue<Node>(start);
        while (waiting.TryDequeue(out var node))
        {
            if (!seen.Add(node.Id))
                continue;
            found.Add(node.Id);
            foreach (var next in NearestEnabled(onwards(node), onwards))
                waiting.Enqueue(next);
        }
        return found;
    }

    private IEnumerable<int> CollectInLevelOrder(IEnumerable<int> ids, Func<Node, IEnumerable<Node>> onwards)
    {
        var found = Collect(ids.SelectMany(id => NearestEnabled(onwards(_nodes[id]), onwards)), onwards).ToHashSet();
        return _levels.Where(found.Contains);
    }

    private List<int> FindOpen(List<int> completed, HashSet<int> available)
    {
        HashSet<int> known = [.. completed];
        return
        [
            .. completed.SelectMany(id => _nodes[id].Out)
                .Where(node => node.IsEnabled && !known.Contains(node.Id) && !available.Contains(node.Id) && node.In.All(parent => known.Contains(parent.Id)))
                .Select(node => node.Id)
                .Distinct(),
        ];
    }

    private void RemoveClosedEdges(HashSet<string> conditions)
    {
        foreach (var edge in _tree.QuestTreeEdges)
        {
            // Either end may have gone with an edge before.
            if (edge.Condition.Length == 0 || conditions.Contains(edge.Condition)
                || !_nodes.TryGetValue(edge.Source, out var source) || !_nodes.TryGetValue(edge.Target, out var target))
                continue;
            target.In.Remove(source);
            source.Out.Remove(target);
            if (target.In.Count == 0)
                RemoveBranch(target);
        }
    }

    /// <summary>Takes out a quest and all to which only it leads.</summary>
    private void RemoveBranch(Node root)
    {
        var unreachable = new Stack<Node>([root]);
        while (unreachable.TryPop(out var parent))
        {
            foreach (var child in parent.Out)
            {
                child.In.Remove(parent);
                if (child.In.Count == 0)
                    unreachable.Push(child);
            }
            _nodes.Remove(parent.Id);
        }
    }

    private int[] SortByLevels()
    {
        var sorted = new List<int>();
        var seen = new HashSet<int>();
        List<Node> level = [.. _nodes.Values.Where(node => node.In.Count == 0)];
        while (level.Count > 0)
        {
            List<Node> next = [];
            // A node whose parents are not all sorted comes again with the last of them.
            foreach (var node in level.Where(node => node.In.All(parent => seen.Contains(parent.Id)) && seen.Add(node.Id)))
            {
                sorted.Add(node.Id);
                next.AddRange(node.Out);
            }
            level = next;
        }
        return [.. sorted];
    }

    private sealed class Node(int id, bool isEnabled)
    {
        public int Id => id;

        public bool IsEnabled => isEnabled;

        /// <summary>An edge that is written twice counts twice.</summary>
        public List<Node> In { get; } = [];

        public List<Node> Out { get; } = [];
    }
}
