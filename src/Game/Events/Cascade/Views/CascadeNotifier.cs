using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.LiveOps.Impl;

namespace Orvat.HollinOfUsko.Cascade;

/// <summary>Counts the steps that wait to be taken.</summary>
public sealed class CascadeNotifier : LiveOpsActionsNotifier
{
    [Inject] private ICascade _cascade = null!;

    /// <summary>The points that the icon has shown so far.</summary>
    public int ShownCollected { get; set; }

    protected override bool IsDefaultNotification(out int amount)
    {
        amount = _cascade.GetState().GetReadyForGiveRewards(ShownCollected, out _);
        return amount > 0;
    }
}
