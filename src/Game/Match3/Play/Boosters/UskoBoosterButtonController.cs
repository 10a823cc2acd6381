using Engine.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets a tutorial keep the booster chosen, wherever the player taps. Its graph stands on the booster's button.</summary>
public sealed class UskoBoosterButtonController : ActionTask
{
    public TaskParameter<bool> CanBeDeactivatedByMissClick { get; set; } = new();

    protected override void OnExecute()
    {
        if (Agent?.GetComponent<UskoBoosterSelectButton>() is { } button)
            button.CanBeDeactivatedByMissClick = CanBeDeactivatedByMissClick.Get(Blackboard);
        else
            Log.Error("The component 'UskoBoosterSelectButton' has not been found.");
        EndAction();
    }
}
