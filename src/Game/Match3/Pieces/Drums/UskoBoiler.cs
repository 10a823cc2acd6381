/*
 * Adds effects at the drum's slot for hits and for turning off.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A drum that lets off steam.</summary>
public sealed class UskoBoiler : UskoDrum
{
    [Authored] private IEffect? _onHitEffect = null;
    [Authored] private IEffect? _onTurnOffEffect = null;

    public override void TurnOff()
    {
        base.TurnOff();
        Emit(_onTurnOffEffect);
    }

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        base.PlayHitFirstStage(hit, slot);
        // The base plays nothing for a drum that is off, and this check keeps the effect in step
        // with it.
        if (IsTurnedOn)
            Emit(_onHitEffect);
    }

    private void Emit(IEffect? effect)
    {
        // An unset effect or a missing slot means nothing is emitted.
        if (effect is not null && ParentSlot.OrNone() is { } slot)
            Content.EmitEffectAndPlay(effect, slot.Transform);
    }
}
