/*
 * Takes a slot content through a hit in two stages, from the first feedback to a lost layer or its
 * removal. StartHit records the hit, reserves its damage, waits out the first stage and passes to
 * ApplyHit, which lowers the layer or goes through DestroyByHit to Kill. Hits may overlap, so
 * CountProcessedLayerDamage holds damage that is begun but not settled, and ContentLife subtracts
 * it. The routines last many frames; they compare Life with the value they began with and stop
 * once ForgetHits has raised it. StartHit does not ask IsHitValid itself, so that is up to its
 * caller.
 */
using System.Collections;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>What a content does from the moment its slot hands it a hit until it took damage or is gone.</summary>
public abstract partial class BaseSlotContent
{
    /// <summary>All hits of this life.</summary>
    private readonly List<HitInfo> _lastHits = [];

    /// <summary>
    /// Locks that this content has put on the rule and not yet taken back; overlapping hits add one
    /// each.
    /// </summary>
    private int _gravityLocks;
    /// <summary>
    /// Set by a forced hit and kept until ForgetHits; ContentLife then answers
    /// DestroyingContentLife, whose base value of 0 turns later unforced hits away.
    /// </summary>
    private bool _isForceDestroyHitStarted;
    /// <summary>
    /// True while DelayDestroyingRoutine runs; ApplyHit reads it so as not to start the destruction
    /// twice.
    /// </summary>
    private bool _isDestroyingDelayed;

    public event Action? OnPlayDestroying;
    public event Action<HitInfo>? OnStartHit;

    /// <summary>Counts lives: who waits notices by it that the content is gone, or lives anew.</summary>
    public int Life { get; private set; }

    /// <summary>The match date the content was born at; earlier hits do nothing to it.</summary>
    public int BirthDate { get; set; } = -1;

    /// <summary>
    /// Can be a hit that StartHit went on to refuse, because MakeCurrent runs before that check.
    /// </summary>
    public HitInfo CurrentHit { get; protected set; }

    public int LastMatchDate { get; private set; }

    public HitReason HitReason { get; private set; }

    /// <summary>The killer of the last hit.</summary>
    public Slot? HitSlot { get; private set; }

    /// <summary>Damage that has begun but is not taken off yet.</summary>
    public virtual int CountProcessedLayerDamage { get; set; }

    /// <summary>The effect that shows the end, as a template.</summary>
    public IEffect? DestroyingEffect { get; private set; }

    /// <summary>
    /// While set, PlayDestroyEffect emits nothing and reports the content destroyed at once;
    /// ForgetHits clears it.
    /// </summary>
    public bool IsDestroyingEffectBlocked { get; set; }

    public ITweenSequence? FirstStageSequence { get; protected set; }

    public ITweenSequence? SecondStageSequence { get; protected set; }

    /// <summary>
    /// A content without layers counts as having one, so a single damaging hit uses it up.
    /// </summary>
    public int CurrentLayers => Layered?.Layer ?? 1;

    /// <summary>
    /// Also true for a content that is not IDestroyable, since the pattern does not match null.
    /// </summary>
    public bool IsIndestructibleByHits => Destroyable is not { CanGetDamageByHits: true };

    /// <summary>How many hits the content can still take.</summary>
    public int ContentLife =>
        _isForceDestroyHitStarted || Destroyable is { IsDestroying: true } ? DestroyingContentLife
        : IsIndestructibleByHits ? CurrentLayers
        : CurrentLayers - CountProcessedLayerDamage;

    public bool IsDestroying { get; private set; }

    public virtual bool IsAffectedByHitOrDestroying => CountProcessedLayerDamage > 0 || _isDestroyingDelayed || IsDestroying;

    public virtual bool CanGetDamageByHits => true;

    protected virtual int DestroyingContentLife => 0;

    /// <summary>
    /// Where false, the second stage begins at once, yet the hit ends no sooner: WaitForHitEnd
    /// counts both stages from the start.
    /// </summary>
    protected virtual bool IsHitFirstStageWaitEnabled => true;

    protected virtual bool IsRepeatedHitsValid => true;

    protected virtual bool NeedPlayOnChangeLayerOnDestroy => true;

    protected virtual bool IsDelayDestroying => false;

    /// <summary>
    /// A layer of 2 or more outlives a hit; layers 1 and 0, and a content without layers, count as
    /// the last.
    /// </summary>
    private bool IsLastLayer => Layered is not { Layer: >= 2 };

    /// <summary>
    /// The whole hit, from its first feedback to the end of the damage. Chips do not fall meanwhile: the content holds
    /// gravity until the steps end, however they do. A forced hit destroys whatever life is left.
    /// </summary>
    public virtual IEnumerator StartHit(HitInfo hit, Slot slot, bool isForceDestroyHit)
    {
        // Kept to notice a kill during the waits, after which this routine must not touch the next
        // life.
        var life = Life;
        _lastHits.Add(hit);
        HoldGravity();
        try
        {
            MakeCurrent(hit);
            // With 2 layers and 2 damages already begun ContentLife is 0, so a third hit stops
            // here unless it is forced.
            if (!CanStartedHitBeContinued(slot, isForceDestroyHit))
                yield break;
            // Compared afterwards, because a content that takes no damage leaves the count as it
            // was.
            var damageBefore = CountProcessedLayerDamage;
            StartLayerDamageProcess(slot);
            var hasBegunDamage = CountProcessedLayerDamage > damageBefore;
            if (isForceDestroyHit)
            {
                CountProcessedLayerDamage = CurrentLayers;
                _isForceDestroyHitStarted = true;
            }
            OnStartHit?.Invoke(hit);
            PlayStartHitSound(slot);
            PlayHitFirstStage(hit, slot);
            var startTime = GameTime.Scaled.Now;
            // An absolute explosion goes straight to ApplyHit, but with the same startTime, from
            // which the end of the hit is still measured.
            if (IsHitFirstStageWaitEnabled && (hit.Reason & HitReason.AbsoluteExplosion) == 0)
                while (GameTime.Scaled.Now <= startTime + FirstStageDestroyingDuration)
                    yield return null;
            if (life != Life)
                yield break;
            // An explosion may have pushed an ingredient off its holder meanwhile.
            if (hasBegunDamage && !isForceDestroyHit && !CanGetDamageByHits)
            {
                // Gives back the damage reserved above, as ApplyHit will now take nothing, and
                // lets the slot work out its mark again.
                CountProcessedLayerDamage--;
                ParentSlot?.RecalculateMarkForDestroy();
            }
            yield return ApplyHit(hit, slot, startTime, isForceDestroyHit);
        }
        finally
        {
            // After a kill ForgetHits has already released the locks; another release here could
            // take one from the next life.
            if (life == Life)
                ReleaseGravity();
        }
    }

    /// <summary>
    /// The hit must be later than the birth: a content born at date 5 ignores hits dated 5 or less,
    /// while the default of -1 lets date 0 through.
    /// </summary>
    public virtual bool IsHitValid(HitInfo hit, Slot slot) =>
        IsActiveContent && IsHitValidByCurrentHit(hit) && (IsRepeatedHitsValid || !_lastHits.Contains(hit)) && BirthDate < hit.MatchDate;

    public virtual void PrepareToHit(HitInfo hit) => Match3SceneSubmodule.InvokeSlotContentPrepareToHit(this, hit);

    /// <summary>Until the content is created anew.</summary>
    public void OverrideDestroyingEffect(IEffect? effect) => DestroyingEffect = effect;

    protected virtual bool IsHitValidByCurrentHit(HitInfo hit) => _lastHits.Count == 0 || hit.IsValidHit(CurrentHit);

    /// <summary>Called whenever a hit becomes the current one.</summary>
    protected virtual void SetupResultHit(HitInfo hit)
    {
    }

    protected virtual void OnCreateDestroyingEffect(IEffect effect)
    {
    }

    /// <summary>The second stage: takes off a layer, destroys the content, or does nothing to it.</summary>
    protected virtual IEnumerator ApplyHit(HitInfo hit, Slot slot, double startHitTime, bool isForceDestroyHit)
    {
        // Asked anew after the first stage, because the answer can change during the wait.
        if (!isForceDestroyHit && !CanGetDamageByHits)
        {
            yield return ApplyEmptyHit(hit, startHitTime);
            yield break;
        }
        PlayHitSecondStage(hit);
        Match3SceneSubmodule.InvokeSlotContentReceiveDamage(this, hit);
        // Read before the layer comes off: at layer 2 it is false and the content lives on at 1,
        // whereas afterwards that 1 would pass for the last layer.
        var isLastHit = isForceDestroyHit || IsLastLayer;
        if (Layered is { Layer: >= 1 } layered)
            TakeLayersOff(layered, isForceDestroyHit);
        if (!isLastHit)
            yield return WaitForHitEnd(startHitTime);
        else if (Destroyable is { IsDestroying: false } destroyable && !IsKillInitedOnce && !_isDestroyingDelayed)
            yield return DestroyByHit(destroyable, startHitTime);
    }

    protected virtual void OnBeforeDestroyingDelay()
    {
    }

    /// <summary>
    /// Runs where IsDelayDestroying is true and puts off the destruction for as long as it takes;
    /// the base adds no wait.
    /// </summary>
    protected virtual IEnumerator DelayDestroyingRoutine(double startDelayTime)
    {
        yield break;
    }

    /// <summary>Tells the scene that the content is destroyed, once its effect is over, and answers the effect.</summary>
    protected virtual IEffect? PlayDestroyEffect()
    {
        Match3SceneSubmodule.InvokeSlotContentDestroyedEffectStarted(this, CurrentHit);
        // With no effect to wait for, the notice of destruction goes out at once.
        if (IsDestroyingEffectBlocked || DestroyingEffect.OrNone() is not { } template || Content.Emit(template) is not { } effect)
        {
            Match3SceneSubmodule.InvokeSlotContentDestroyed(this, CurrentHit);
            return null;
        }
        effect.OnComplete += OnEffectComplete;
        effect.OnKillingStarted += StopListening;
        effect.Transform.Position = DestroyingEffectPosition with { Z = template.Transform.Position.Z };
        if (effect is SkeletalEffect skeletalEffect)
            skeletalEffect.SyncContainer = CachedTransform;
        OnCreateDestroyingEffect(effect);
        effect.Play();
        return effect;

        void OnEffectComplete()
        {
            StopListening();
            Match3SceneSubmodule.InvokeSlotContentDestroyed(this, CurrentHit);
        }

        void StopListening()
        {
            effect.OnComplete -= OnEffectComplete;
            effect.OnKillingStarted -= StopListening;
        }
    }

    protected virtual IEnumerator StartDestroyingAfterDelay(double startDelayTime)
    {
        if (Destroyable is not { } destroyable || IsDestroying)
            yield break;
        // Set before the delay, so that a second call during it leaves at the check above.
        IsDestroying = true;
        if (IsDelayDestroying)
        {
            var life = Life;
            _isDestroyingDelayed = true;
            yield return DelayDestroyingRoutine(startDelayTime);
            if (life != Life)
                yield break;
            _isDestroyingDelayed = false;
        }
        StartRoutine(destroyable.Destroying());
        PlayDestroyEffect();
        OnPlayDestroying?.Invoke();
    }

    /// <summary>
    /// A content with a View leaves the movement to it and gets no FirstStageSequence; others play
    /// the authored clip on their own transform.
    /// </summary>
    protected virtual void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        if (View is { } view)
            view.OnViewHit(M3Settings.HitFirstStageDuration, null);
        else
            FirstStageSequence = PlayTweenClip(_firstStageTweenClip, M3Settings.HitFirstStageDuration);
    }

    protected virtual void PlayHitSecondStage(HitInfo hit) =>
        SecondStageSequence = PlayTweenClip(_secondStageTweenClip, M3Settings.HitSecondStageDuration);

    protected virtual bool CanStartedHitBeContinued(Slot slot, bool isForceDestroyHit) => isForceDestroyHit || ContentLife > 0;

    /// <summary>
    /// Reserves a layer before the first stage ends, so that hits arriving meanwhile find less
    /// ContentLife: 3 layers with 1 begun leave 2.
    /// </summary>
    protected virtual void StartLayerDamageProcess(Slot slot)
    {
        if (CanGetDamageByHits)
            CountProcessedLayerDamage++;
    }

    /// <summary>
    /// Runs after the damage is reserved, so a life below 1 means that this hit uses up the last
    /// layer.
    /// </summary>
    protected virtual void PlayStartHitSound(Slot slot) => SoundModule.PlaySound(ContentLife < 1 ? _startLastHitSound : _startHitSound);

    protected void PlayLayerHit(IStepChangeLayerView? view)
    {
        (view as ISkeletalStepView)?.OnViewLayerHit(M3Settings.HitFirstStageDuration, null);
        if (view?.EffectHitTemplate is { } effect && ParentSlot.OrNone() is { } slot)
            Content.EmitEffectAndPlay(effect, slot.Transform);
    }

    /// <summary>
    /// As an iterator it does nothing until a routine steps it, and then finishes without waiting.
    /// </summary>
    protected IEnumerator PlayLayerDestroy(IStepChangeLayerView? view)
    {
        (view as ISkeletalStepView)?.OnViewLayerDestroy(null);
        view?.PlayDestroyEffect(Content, Animator, ViewRoot?.Transform, ParentSlot?.Transform);
        yield break;
    }

    /// <summary>Ends a hit that does nothing.</summary>
    protected IEnumerator ApplyEmptyHit(HitInfo hit, double startHitTime)
    {
        if (CanGetDamageByHits)
            CountProcessedLayerDamage--;
        else if (Destroyable is null)
            CountProcessedLayerDamage = 0;
        Match3SceneSubmodule.InvokeSlotContentIgnoreHit(this, hit);
        yield return WaitForHitEnd(startHitTime);
    }

    /// <summary>Lets chips fall before the hit has ended.</summary>
    protected void ReleaseGravity()
    {
        // Zero is allowed: a subclass may release early, and the release at the end of a lone
        // StartHit then does nothing.
        if (_gravityLocks == 0)
            return;
        _gravityLocks--;
        SessionInfoModule.CurrentSessionInfo?.rule?.RemoveGravityLocker(this);
    }

    private void HoldGravity()
    {
        _gravityLocks++;
        SessionInfoModule.CurrentSessionInfo?.rule?.AddGravityLocker(this);
    }

    private void MakeCurrent(HitInfo hit)
    {
        LastMatchDate = hit.MatchDate;
        HitReason = hit.Reason;
        HitSlot = hit.Killer;
        CurrentHit = hit;
        SetupResultHit(hit);
    }

    private void TakeLayersOff(ILayered layered, bool isForceDestroyHit)
    {
        if (!isForceDestroyHit)
        {
            // Layer and count fall together, which keeps ContentLife steady: 3 less 1 is 2, and so
            // is 2 less 0. Both are settled before OnChangeLayer runs.
            layered.Layer--;
            CountProcessedLayerDamage--;
            layered.OnChangeLayer(layered.Layer);
            return;
        }
        layered.Layer = 0;
        CountProcessedLayerDamage = 0;
        if (NeedPlayOnChangeLayerOnDestroy)
            layered.OnChangeLayer(0);
    }

    private IEnumerator WaitForHitEnd(double startHitTime)
    {
        while (GameTime.Scaled.Now <= startHitTime + FirstStageDestroyingDuration + SecondStageDestroyingDuration)
            yield return null;
    }

    private IEnumerator DestroyByHit(IDestroyable destroyable, double startHitTime)
    {
        var life = Life;
        if (ParentSlot is not { IsSwapping: true })
            destroyable.IsMarkedForDestroy = true;
        OnBeforeDestroyingDelay();
        var delayStart = GameTime.Scaled.Now;
        yield return StartDestroyingAfterDelay(startHitTime + FirstStageDestroyingDuration);
        // The delay moves the end by its own length: with stages of, say, 0.2 and 0.3 seconds and
        // a delay of 0.5, the content goes 1 second after the hit began.
        var delay = IsDelayDestroying ? GameTime.Scaled.Now - delayStart : 0;
        yield return WaitForHitEnd(startHitTime + delay);
        if (life != Life)
            yield break;
        ParentSlot?.DetachContent(this);
        Kill();
    }

    private void ForgetProcessedDamage()
    {
        CountProcessedLayerDamage = 0;
        _isDestroyingDelayed = false;
    }

    /// <summary>
    /// Ends a life. The locks are given back first, then the raised Life stops the routines that
    /// still wait, and the records of the hits are emptied for the next life.
    /// </summary>
    private void ForgetHits()
    {
        while (_gravityLocks > 0)
            ReleaseGravity();
        SessionInfoModule.CurrentSessionInfo?.rule?.RemoveGravityLocker(this);
        Life++;
        _lastHits.Clear();
        CurrentHit = HitInfo.Empty;
        LastMatchDate = 0;
        HitReason = HitReason.Unknown;
        HitSlot = null;
        BirthDate = -1;
        IsDestroying = IsDestroyingEffectBlocked = _isForceDestroyHitStarted = false;
    }
}
