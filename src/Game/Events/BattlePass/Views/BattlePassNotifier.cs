using Orvat.DeveVudodad.LiveOps.Impl;

namespace Orvat.DeveVudodad.BattlePass;

/// <summary>Counts the gifts that wait to be taken.</summary>
public sealed class BattlePassNotifier : LiveOpsActionsNotifier
{
    /// <summary>How many gifts the icon has shown open so far.</summary>
    public int ShownOpenCount { get; set; }

    protected override bool IsDefaultNotification(out int amount)
    {
        amount = Action is BattlePassAction pass ? pass.Track.CountUncollected(ShownOpenCount) : 0;
        return amount > 0;
    }
}
