/*
 * Reports contents that share an ID but fall into several separate clusters.
 * ClusterValidationUtils finds the clusters, and here they are only grouped by ID.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>What goes together lies together.</summary>
public sealed class ClustersConnectionValidator : BaseLevelDesignValidator
{
    private const int NO_CLUSTER_ID = -1;

    [Authored] private List<DestroyableMatch3Block> _clusterContent = [];

    public override void Initialize(IDataProvider dataProvider)
    {
    }

    /// <summary>
    /// The first cluster of an ID is taken as the right one, and each further one gives a message:
    /// three pieces with ID 2 give two. NO_CLUSTER_ID marks contents that needn't touch.
    /// </summary>
    public override string[] GetLevelDesignValidationMessages(LevelDesign design) =>
        [.. from content in _clusterContent
            from clusters in ClusterValidationUtils.GetClusters(design, content.SceneObject.Name).GroupBy(cluster => cluster.Id)
            where clusters.Key != NO_CLUSTER_ID
            from cluster in clusters.Skip(1)
            select $"Clusters of {cluster.ContentName} with ID={cluster.Id} don't connected! It's forbidden!"];
}
