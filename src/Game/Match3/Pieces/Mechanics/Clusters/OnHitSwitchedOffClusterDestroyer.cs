using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Destroys the whole cluster by the hit that finds all of it switched off.</summary>
public sealed class OnHitSwitchedOffClusterDestroyer : BaseClusterMechanicLogic
{
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;

    /// <summary>A content in the middle of a hit counts as switched off.</summary>
    [Authored] private bool _isProcessingHitClusterContentEquatedToTurnedOff = false;

    protected override void OnStartHit(HitInfo hit)
    {
        // The cluster's own end hits each content once more.
        if (SlotContent!.ContentLife < 1)
            return;
        if (!TryGetClusterByKey(out var cluster))
        {
            TellOfMissingCluster("destroy switched off cluster on hit");
            return;
        }
        if (!cluster.Content.All(IsSwitchedOff))
            return;
        var matchDate = _sessionInfoModule.CurrentSessionInfo?.rule?.MatchDate ?? 0;
        var end = new HitInfo(matchDate, HitReason.SelfDestruction, SlotContent.ParentSlot);
        // Each ends by itself: the first that is gone must not take the others' hits along.
        foreach (var content in cluster.Content.ToArray())
            if (content.ParentSlot.OrNone() is { } slot)
                content.StartRoutine(content.StartHit(end, slot, isForceDestroyHit: true));
    }

    private bool IsSwitchedOff(BaseSlotContent content) =>
        content is ITurnOffAble { IsTurnedOn: false } || _isProcessingHitClusterContentEquatedToTurnedOff && content.CurrentHit != HitInfo.Empty;
}
