/*
 * Keeps the key of the cluster that its content belongs to, and finds the cluster when a derived
 * class asks for it.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A behaviour that has to do with the contents which the level file puts together by one number.</summary>
public abstract class BaseClusterMechanicLogic : BaseModularMechanicLogic
{
    [Inject] private ClustersSystem _clustersSystem = null!;
    private Cluster? _cluster;

    protected ClustersSystem ClustersSystem => _clustersSystem;

    protected string ClusterKey { get; private set; } = "";

    protected bool TryGetClusterByKey([NotNullWhen(true)] out Cluster? cluster)
    {
        // Found once per set-up and then kept. A miss is not kept, so a cluster that comes into
        // being later is still found.
        if (_cluster is null)
            _clustersSystem.TryGetCluster(ClusterKey, out _cluster);
        cluster = _cluster;
        return cluster is not null;
    }

    protected override void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info)
    {
        ClusterKey = _clustersSystem.CreateClusterKeyByContentData(info);
        // A new set-up may bring another key, so the cluster of the old one must go.
        _cluster = null;
    }

    protected void TellOfMissingCluster(string task) =>
        Log.Error($"Unable to {task} because content {SlotContent?.Original?.Name} has no cluster by key \"{ClusterKey}\"");
}
