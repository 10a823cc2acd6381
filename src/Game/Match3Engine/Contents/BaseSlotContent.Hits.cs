using System.Collections;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>What a content does from the moment its slot hands it a hit until it took damage or is gone.</summary>
public abstract partial class BaseSlotContent
{
    public event Action? OnPlayDestroying;
    public event Action<HitInfo>? OnStartHit;

    /// <summary>The match date the content was born at; earlier hits do nothing to it.</summary>
    public int BirthDate { get; set; }

    public HitInfo CurrentHit { get; protected set; }

    public int LastMatchDate { get; private set; }

    public HitReason HitReason { get; private set; }

    /// <summary>The killer of the last hit.</summary>
    public Slot? HitSlot { get; private set; }

    /// <summary>Damage that has begun but is not taken off yet.</summary>
    public virtual int CountProcessedLayerDamage { get; set; }

    /// <summary>The effect that shows the end, as a template.</summary>
    public IEffect? DestroyingEffect { get; private set; }

    public bool IsDestroyingEffectBlocked { get; set; }

    public ITweenSequence? FirstStageSequence { get; private set; }

    public ITweenSequence? SecondStageSequence { get; private set; }

    public int CurrentLayers => Layered?.Layer ?? 1;

    public bool IsIndestructibleByHits => Destroyable is not { CanGetDamageByHits: true };

    /// <summary>How many hits the content can still take.</summary>
    public int ContentLife => throw new NotImplementedException();

    public bool IsDestroying { get; private set; }

    public virtual bool IsAffectedByHitOrDestroying => throw new NotImplementedException();

    public virtual bool CanGetDamageByHits => true;

    protected virtual int DestroyingContentLife => 0;

    protected virtual bool IsHitFirstStageWaitEnabled => true;

    protected virtual bool IsRepeatedHitsValid => true;

    protected virtual bool NeedPlayOnChangeLayerOnDestroy => true;

    protected virtual bool IsDelayDestroying => false;

    /// <summary>A forced hit destroys whatever life is left.</summary>
    public virtual IEnumerator StartHit(HitInfo hit, Slot slot, bool isForceDestroyHit) => throw new NotImplementedException();

    public virtual bool IsHitValid(HitInfo hit, Slot slot) => throw new NotImplementedException();

    public virtual void PrepareToHit(HitInfo hit) => Match3SceneSubmodule.InvokeSlotContentPrepareToHit(this, hit);

    /// <summary>Until the content is created anew.</summary>
    public void OverrideDestroyingEffect(IEffect? effect) => DestroyingEffect = effect;

    protected virtual bool IsHitValidByCurrentHit(HitInfo hit) => hit.IsValidHit(CurrentHit);

    /// <summary>Called whenever a hit becomes the current one.</summary>
    protected virtual void SetupResultHit(HitInfo hit)
    {
    }

    protected virtual void OnCreateDestroyingEffect(IEffect effect)
    {
    }

    protected virtual IEnumerator ApplyHit(HitInfo hit, Slot slot, float startHitTime, bool isForceDestroyHit) =>
        throw new NotImplementedException();

    protected virtual void OnBeforeDestroyingDelay()
    {
    }

    protected virtual IEnumerator DelayDestroyingRoutine(float startHitTime)
    {
        yield break;
    }

    protected virtual void PlayDestroyEffect() => throw new NotImplementedException();

    protected virtual void StartDestroyingAfterDelay(float startHitTime) => throw new NotImplementedException();

    protected virtual void PlayHitFirstStage(HitInfo hit, Slot slot) =>
        FirstStageSequence = PlayTweenClip(_firstStageTweenClip, M3Settings.HitFirstStageDuration);

    protected virtual void PlayHitSecondStage(HitInfo hit) =>
        SecondStageSequence = PlayTweenClip(_secondStageTweenClip, M3Settings.HitSecondStageDuration);

    protected virtual bool CanStartedHitBeContinued(Slot slot, bool isForceDestroyHit) => isForceDestroyHit || ContentLife > 0;

    protected virtual void StartLayerDamageProcess(Slot slot) => throw new NotImplementedException();

    protected virtual void PlayStartHitSound(Slot slot) => SoundModule.PlaySound(ContentLife < 1 ? _startLastHitSound : _startHitSound);

    protected void PlayLayerHit(IStepChangeLayerView? view) => throw new NotImplementedException();

    protected IEnumerator PlayLayerDestroy(IStepChangeLayerView? view) => throw new NotImplementedException();

    /// <summary>Ends a hit that does nothing.</summary>
    protected void ApplyEmptyHit(HitInfo hit) => throw new NotImplementedException();
}
