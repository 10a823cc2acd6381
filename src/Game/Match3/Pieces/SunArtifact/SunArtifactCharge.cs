/*
 * Flies one charge to a sun and reports its arrival. Initialize comes first, then Launch; after
 * that either OnStrikeReach ends the flight and calls back, or Dispose kills it without a
 * callback. Both take off the session end handler.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A bit of sunshine on its way to a sleeping sun.</summary>
public sealed class SunArtifactCharge(Content content, IMatch3Module match3Module, IAssets assets, SunArtifactSystemResourcesReference resourcesReference)
    : IDisposable
{
    private readonly SunArtifactSystemResources _resources = assets.GetAsset(resourcesReference)!;
    private UskoSunArtifact _targetArtifact = null!;
    private StrikeEffect? _strikeEffect;
    private Action? _onCharged;

    /// <summary>
    /// A session that ends in mid-flight thus cuts the charge short.
    /// </summary>
    public void Initialize() => match3Module.OnSessionEnd += Dispose;

    public void Launch(Transform generatorSlotTransform, UskoSunArtifact artifact, Action? onCharged)
    {
        _targetArtifact = artifact;
        _onCharged = onCharged;
        _strikeEffect = content.EmitEffect(_resources.ChargeStrikeEffect, generatorSlotTransform);
        _strikeEffect.SetTarget(artifact.CounterTransform);
        // Target and handler are set before Play, so that an early arrival is not missed.
        _strikeEffect.OnReach += OnStrikeReach;
        _strikeEffect.Play();
    }

    public void AttachToFieldActivity(IFieldActivity fieldActivity) => fieldActivity.Add(this);

    public void DetachFromFieldActivity(IFieldActivity fieldActivity) => fieldActivity.Remove(this);

    public void Dispose()
    {
        _onCharged = null;
        match3Module.OnSessionEnd -= Dispose;
        // Nothing is in flight before Launch, after the arrival or on a second call.
        if (_strikeEffect is not { } effect)
            return;
        _strikeEffect = null;
        effect.OnReach -= OnStrikeReach;
        effect.Kill();
    }

    /// <summary>The flight fades out by itself.</summary>
    private void OnStrikeReach(StrikeEffect effect)
    {
        effect.OnReach -= OnStrikeReach;
        // Keeps a later Dispose from killing the effect while it fades.
        _strikeEffect = null;
        match3Module.OnSessionEnd -= Dispose;
        // The sun may have lost its slot by now; the position comes from its counter, not from the
        // slot.
        content.EmitEffectAndPlay(_resources.ChargeEffect, _targetArtifact.ParentSlot.OrNone()?.Transform, _targetArtifact.CounterTransform.Position);
        _targetArtifact.PlayStrikeAnimation();
        _onCharged?.Invoke();
    }

    public sealed class Factory : BoundFactory<SunArtifactCharge>;
}
