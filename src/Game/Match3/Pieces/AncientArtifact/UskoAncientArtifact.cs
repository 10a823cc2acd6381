using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl.AncientArtifact;

/// <summary>A casket on several slots, with a pearl in it that gives many chips another colour.</summary>
public sealed class UskoAncientArtifact : ExplodingMulticellularBlock
{
    [Authored] private AncientArtifactExploder _exploder = null!;

    /// <summary>From the lower left slot to the pearl.</summary>
    [Authored] private Vector3 _effectsOffset = default;

    [Authored] private IEffect? _destroyGlowEffect = null;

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
}
