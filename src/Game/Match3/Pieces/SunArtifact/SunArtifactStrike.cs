/*
 * Flies an effect from the shared start position to a target, and on arrival puts a charge effect
 * on the target's slot. Initialize ties the strike to the end of the session, Launch starts the
 * flight, and IsTargetReached tells the owner that it has landed. The charge effect then stays
 * until RemoveChargeEffect or Dispose kills it.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A sun's ray on its way to one target, and the glow that it leaves there.</summary>
public sealed class SunArtifactStrike(Content content, IMatch3Module match3Module, SunArtifactStrikeData data) : IDisposable
{
    private Target _target;
    private StrikeEffect? _strikeEffect;
    private IEffect? _chargeEffect;

    public bool IsTargetReached { get; private set; }

    public void Initialize() => match3Module.OnSessionEnd += Dispose;

    public void Launch(Target target)
    {
        _target = target;
        // A flight that is still under way is dropped first, so that its arrival cannot be taken
        // for that of the new one.
        DropStrikeEffect();
        _strikeEffect = content.EmitEffect(data.StrikeEffect, data.EffectsParent, data.EffectsPosition);
        _strikeEffect.SetTarget(target.ViewCenter);
        _strikeEffect.LifeTime = data.StrikeEffectLifeTime;
        _strikeEffect.OnReach += OnReach;
        _strikeEffect.Play();
    }

    public void RemoveChargeEffect()
    {
        _chargeEffect?.Kill();
        _chargeEffect = null;
    }

    /// <summary>
    /// Runs at the end of the session or when the owner calls it. A second run finds both fields
    /// null and no handler to remove, so it changes nothing.
    /// </summary>
    public void Dispose()
    {
        DropStrikeEffect();
        RemoveChargeEffect();
        match3Module.OnSessionEnd -= Dispose;
    }

    /// <summary>What has arrived fades out by itself, and may fly for another by now.</summary>
    private void OnReach(StrikeEffect effect)
    {
        effect.OnReach -= OnReach;
        // Forgotten rather than killed, which keeps a later Launch or Dispose from killing an
        // effect that this strike no longer owns.
        _strikeEffect = null;
        IsTargetReached = true;
        _chargeEffect = content.EmitEffectAndPlay(data.ChargeEffect, _target.Slot.Transform, _target.ViewCenter);
    }

    private void DropStrikeEffect()
    {
        if (_strikeEffect is not { } effect)
            return;
        _strikeEffect = null;
        effect.OnReach -= OnReach;
        effect.Kill();
    }

    public sealed class Factory : BoundFactory<SunArtifactStrikeData, SunArtifactStrike>;
}

/// <summary>What the strikes of one sun share.</summary>
public sealed record SunArtifactStrikeData(
    StrikeEffect StrikeEffect, Transform EffectsParent, Vector3 EffectsPosition, float StrikeEffectLifeTime, IEffect? ChargeEffect);
