using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl.AncientArtifact;

/// <summary>A casket on several slots, with a pearl in it that gives many chips another colour.</summary>
public sealed class UskoAncientArtifact : UskoMulticellularBlock, IExplodeOnDestroy
{
    [Inject] private IComeBackLocker _comeBackLocker = null!;
    [Authored] private AncientArtifactExploder _exploder = null!;

    /// <summary>From the lower left slot to the pearl.</summary>
    [Authored] private Vector3 _effectsOffset = default;

    [Authored] private IEffect? _destroyGlowEffect = null;
    private bool _isMarkedForDestroy;

    public override bool IsMarkedForDestroy
    {
        get => _isMarkedForDestroy;
        set
        {
            if (value)
                _comeBackLocker.AddLocker(this);
            else
                _comeBackLocker.RemoveLocker(this);
            _isMarkedForDestroy = value;
        }
    }

    private Vector3 PearlPosition => ParentSlot!.Transform.Position + _effectsOffset;

    public override IEnumerator Destroying()
    {
        var exploder = Content.Emit(_exploder);
        exploder.Init(CurrentHit, ParentSlot!, PearlPosition);
        exploder.ExplodeAsync().Forget();
        return base.Destroying();
    }

    protected override void OnBeforeDestroyingDelay()
    {
        base.OnBeforeDestroyingDelay();
        Content.EmitEffectAndPlay(_destroyGlowEffect, ParentSlot!.Transform, PearlPosition);
    }

    protected override void OnKill()
    {
        base.OnKill();
        _comeBackLocker.RemoveLocker(this);
    }
}
