using Engine.Graphs;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>Lets a tap beside the quest book close it, or not. Acts on the book.</summary>
public sealed class QuestAggregatorOuterTapController : ActionTask
{
    public TaskParameter<bool> Enable { get; init; } = new();

    protected override void OnExecute()
    {
        if (Agent?.GetComponent<QuestsAggregatorWindowController>() is { } book)
            book.IsAggregatorOuterTapForbidden = !Enable.Get(Blackboard);
        else
            Log.Error($"The component '{nameof(QuestsAggregatorWindowController)}' has not been found.");
        EndAction();
    }
}
