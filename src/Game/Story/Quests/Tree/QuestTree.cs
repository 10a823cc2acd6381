using Google.Protobuf;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Quests
{
    /// <summary>The order in which quests open, as it is written down.</summary>
    public interface IQuestTree
    {
        IEnumerable<IQuestVertex> QuestTreeVertices { get; }

        IEnumerable<IQuestEdge> QuestTreeEdges { get; }

        IReadOnlyDictionary<int, int> RemovedQuestsDictionary { get; }

        /// <summary>The quest that stands in the tree instead of one that was taken out; else the quest itself.</summary>
        int ChangeRemovedNodeId(int id);
    }

    public interface IQuestVertex
    {
        int Id { get; }

        /// <summary>Else the quest is passed over.</summary>
        bool IsEnabled { get; }
    }

    public interface IQuestEdge
    {
        int Source { get; }

        int Target { get; }

        bool IsEnabled { get; }

        /// <summary>If there is one, the edge is only there for players who have it.</summary>
        string Condition { get; }
    }
}

namespace Orvat.DeveVudodad.Quests.Data
{
    public partial class QuestTree : IQuestTree
    {
        IEnumerable<IQuestVertex> IQuestTree.QuestTreeVertices => QuestTreeVertices;

        IEnumerable<IQuestEdge> IQuestTree.QuestTreeEdges => QuestTreeEdges;

        public IReadOnlyDictionary<int, int> RemovedQuestsDictionary => RemovedQuests.AsReadOnly();

        public int ChangeRemovedNodeId(int id)
        {
            // A circle of replacements ends where it began.
            var seen = new HashSet<int>();
            while (seen.Add(id) && RemovedQuests.TryGetValue(id, out var replacement))
                id = replacement;
            return id;
        }
    }

    public partial class QuestVertex : IQuestVertex;

    public partial class QuestEdge : IQuestEdge;

    /// <summary>The tree that came with the program.</summary>
    public sealed class ProtoQuestTree : ProtoStreamingData<QuestTree>
    {
        protected override MessageParser<QuestTree> Parser => QuestTree.Parser;
    }
}
