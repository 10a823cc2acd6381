/*
 * Adds its content to the cluster on set-up from level data, takes it out when killing starts, and
 * reports hits to the cluster in between.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Makes its content one of a cluster.</summary>
public sealed class ClusterBinder : BaseClusterMechanicLogic
{
    protected override void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info)
    {
        // The base sets ClusterKey, so it must run first.
        base.OnContentSetupByContentInfoFinished(slot, info);
        ClustersSystem.AddToCluster(SlotContent!, ClusterKey);
    }

    protected override void OnContentKillingStarted() => ClustersSystem.RemoveFromCluster(SlotContent!, ClusterKey);

    protected override void OnStartHit(HitInfo hit)
    {
        // A content that is switched off reports no hit, while one that cannot be switched off at
        // all does.
        if (SlotContent is not ITurnOffAble { IsTurnedOn: false } && TryGetClusterByKey(out var cluster))
            cluster.AddToLastHits(hit);
    }
}
