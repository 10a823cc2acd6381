/*
 * Emits a create effect along with chosen animation states of the rainbow ball. Play asks
 * HasCreateEffect whether the state is one of three ways of appearing and its authored flag is on,
 * emits the effect if so, and then lets the base play the state in either case.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Adds an effect to the animations in which a rainbow ball appears.</summary>
public sealed class UskoRainbowBallAnimator : ContentAnimator
{
    [Authored] public bool IsCreatePlayCreateEffect = false;
    [Authored] public bool IsSpawnFromAmuletPlayCreateEffect = false;
    [Authored] public bool IsSpawnFromBonusBoxPlayCreateEffect = false;
    [Authored] public IEffect? DefaultCreateEffect = null;
    [Authored] public IEffect? MegaCreateEffect = null;
    [Authored] public Transform? EffectsParent = null;
    [Inject] private Content _content = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;

    /// <summary>
    /// Read at each play, so it follows the session's rule at that moment. Without a session or a
    /// rule it gives the default effect.
    /// </summary>
    private IEffect? ActualCreateEffect =>
        _sessionInfoModule.CurrentSessionInfo?.rule?.IsMegaPinwheelEnabled == true ? MegaCreateEffect : DefaultCreateEffect;

    public override void Play(string stateName)
    {
        // Without an EffectsParent the effect hangs on the animator's own transform.
        if (HasCreateEffect(stateName))
            _content.EmitEffectAndPlay(ActualCreateEffect, EffectsParent ?? Transform);
        base.Play(stateName);
    }

    private bool HasCreateEffect(string stateName) => stateName switch
    {
        CREATE => IsCreatePlayCreateEffect,
        SPAWN_FROM_AMULET => IsSpawnFromAmuletPlayCreateEffect,
        SPAWN_FROM_BONUS_BOX => IsSpawnFromBonusBoxPlayCreateEffect,
        _ => false,
    };
}
