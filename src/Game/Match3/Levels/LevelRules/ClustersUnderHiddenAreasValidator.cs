/*
 * Reports clusters whose cells don't all lie under the same hidden area. It takes the cluster
 * elements from the provider given to Initialize and their clusters from ClusterValidationUtils.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>What goes together is covered together.</summary>
public sealed class ClustersUnderHiddenAreasValidator : BaseLevelDesignValidator
{
    private IMatch3ItemsProvider _match3ItemsProvider = null!;

    public override void Initialize(IDataProvider dataProvider) => _match3ItemsProvider = dataProvider.GetData<IMatch3ItemsProvider>()!;

    /// <summary>
    /// A second distinct result of FindHiddenArea is enough to report a cluster: cells under areas
    /// A, A and B give two.
    /// </summary>
    public override string[] GetLevelDesignValidationMessages(LevelDesign design) =>
        [.. from element in _match3ItemsProvider.GetSlotContent<ClusterElement>()
            from cluster in ClusterValidationUtils.GetClusters(design, element.SceneObject.Name)
            where cluster.Positions.Select(design.FindHiddenArea).Distinct().Skip(1).Any()
            select $"Cluster of {cluster.ContentName} ID={cluster.Id} is separated by hidden areas!"];
}
