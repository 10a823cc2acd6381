/*
 * Tells a boomerang how much life an obstacle has and whether one more hit ends its whole cluster.
 * The members come from the ClustersSystem, and an element without a cluster counts as a cluster
 * of itself, so one check serves both cases.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>An obstacle that goes together with others.</summary>
public class ClusterElement : DestroyableMatch3Block, IBoomerangCustomSlotTargetProvider
{
    [Inject] private ClustersSystem _clustersSystem = null!;

    public override bool IsPartOfMechanic => true;

    public BoomerangSlotTargetData GetBoomerangSlotTargetData(Slot slot)
    {
        var life = GetContentLifeForBoomerang();
        return new BoomerangSlotTargetData(
            ContentLife: life,
            IsLastHit: life > 0 && IsLastHitClusterElement(),
            IsIndestructibleByHits: false,
            TopContent: this,
            IsAllowIngredientPathWeight: true,
            HasWeight: true,
            IsTargetSlotContent: false);
    }

    /// <summary>One hit more, and nothing of the cluster is left.</summary>
    public bool IsLastHitClusterElement()
    {
        // Two living members already rule out a last hit, so the search stops there. Lives of 1
        // and 0 give true; 1 and 1, or a single 2, give false.
        var living = GetClusterContent()
            .Where(content => content.ContentLife > 0 && content is not ITurnOffAble { IsTurnedOn: false } && content.ParentSlot.Exists())
            .Take(2).ToList();
        return living is [{ ContentLife: 1 }];
    }

    /// <summary>
    /// Gives 0 while the element is turned off, is being destroyed or has layer damage in progress,
    /// and IsLastHit is then false too.
    /// </summary>
    protected virtual int GetContentLifeForBoomerang() => !IsTurnedOn || CountProcessedLayerDamage > 0 || IsDestroying ? 0 : ContentLife;

    protected IReadOnlySet<BaseSlotContent> GetClusterContent() =>
        _clustersSystem.TryGetCluster(this, out var cluster) ? cluster.Content : new HashSet<BaseSlotContent> { this };
}
