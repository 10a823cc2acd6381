using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Lets the whole cluster stir with one of its contents.</summary>
public abstract class ClusterContentHitAffectPlayer : BaseClusterMechanicLogic
{
    /// <summary>A content that is switched off stirs the others too.</summary>
    [Authored] private bool _needPlayCusterHitAffectOnTurnedOff = true;

    protected void PlayClusterContentHitAffect()
    {
        if (!_needPlayCusterHitAffectOnTurnedOff && SlotContent is ITurnOffAble { IsTurnedOn: false })
            return;
        if (!TryGetClusterByKey(out var cluster))
        {
            TellOfMissingCluster("PlayClusterContentHitAffect");
            return;
        }
        foreach (var content in cluster.Content)
        {
            if (content is IModularSlotContent modular)
                modular.OnHitAffect();
            else
                Log.Error("Unable to play OnHitAffect on content that is not IModularSlotContent");
        }
    }
}

/// <summary>When it is pressed.</summary>
public sealed class OnPressClusterContentHitAffectPlayer : ClusterContentHitAffectPlayer
{
    protected override void OnContentPressStarted() => PlayClusterContentHitAffect();
}

/// <summary>When it is hit.</summary>
public sealed class OnStartHitClusterContentHitAffectPlayer : ClusterContentHitAffectPlayer
{
    protected override void OnStartHit(HitInfo hit) => PlayClusterContentHitAffect();
}
