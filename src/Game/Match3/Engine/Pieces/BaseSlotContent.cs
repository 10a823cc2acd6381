/*
 * Holds what the contents of a slot have in common: their place, scale, animator and sounds, and
 * the start and end of a life. OnWake measures the resting scale and finds the animator,
 * Initialize prepares a life, Setup ties the content to a slot, and OnKill undoes all this so that
 * the object can live again. Behaviour branches on the interfaces a subclass implements, read
 * through Layered, Destroyable and Colored, and on whether it has a View or just a view root. The
 * hit handling of the same class shares Life and the stage sequences, which OnKill resets.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Everything that occupies a slot: its place, its looks and sounds, and its life.</summary>
public abstract partial class BaseSlotContent : ILiveContent, ISlotContent, IAnimated
{
    [Authored] public string shortName = "";
    /// <summary>
    /// The authored default; Initialize copies it into DestroyingEffect, which drops an override
    /// from an earlier life.
    /// </summary>
    [Authored] private IEffect? _destroyingEffect = null;
    [Authored] protected ISoundData? _awakeSound = null;
    [Authored] protected ISoundData? _idleSound = null;
    [Authored] protected ISoundData? _unpressSound = null;
    [Authored] protected ISoundData? _landingSound = null;
    [Authored] protected ISoundData? _destroyingSound = null;
    [Authored] protected ISoundData? _layerDownSound = null;
    [Authored] protected ISoundData? _startHitSound = null;
    [Authored] protected ISoundData? _startLastHitSound = null;
    [Authored] protected ISoundData? _moveInCenterSound = null;
    [Authored] protected ISoundData? _hintSound = null;
    [Authored] protected ISoundData? _pressSound = null;
    /// <summary>
    /// Stretched or shortened to the duration of its stage by PlayTweenClip; without a clip the
    /// stage passes with no tween.
    /// </summary>
    [Authored] protected ITweenSequenceData? _firstStageTweenClip = null;
    [Authored] protected ITweenSequenceData? _secondStageTweenClip = null;
    [Authored] private SceneObject? _viewRoot = null;
    [Authored] private bool _isHidingByHiddenArea = true;
    [Authored] private int _match3ChipType = 0;
    [Inject] private Match3Field _match3Field = null!;
    private BaseSlotContent? _attachedContent;
    private Slot? _parentSlot;
    /// <summary>
    /// The share of full size at which a content begins to appear, read once from the settings in
    /// OnWake.
    /// </summary>
    private float _generationStartSize;

    public event Action? OnPressStarted;

    /// <summary>Missing for contents that show themselves.</summary>
    public virtual BaseSlotContentView? View => null;

    public SceneObject? ViewRoot => _viewRoot;

    public bool IsHidingByHiddenArea => _isHidingByHiddenArea;

    public int Match3ChipType => _match3ChipType;

    public Match3Field Match3Field => _match3Field;

    public virtual Slot? ParentSlot
    {
        get => _parentSlot;
        // The right side is read first, so LastSlot receives the slot being left. Assigning the
        // same slot twice makes both equal.
        set => (LastSlot, _parentSlot) = (_parentSlot, value);
    }

    /// <summary>The slot before the present one.</summary>
    public Slot? LastSlot { get; private set; }

    /// <summary>What this content is fixed to.</summary>
    public virtual BaseSlotContent? AttachedToContent
    {
        get => _attachedContent.OrNone();
        set
        {
            _attachedContent = value;
            // Clearing the attachment leaves the scene object under its present parent; Setup
            // later moves it to a slot.
            if (value is not null)
                SceneObject.SetParent(value.SceneObject);
        }
    }

    public abstract SlotContentData.Type SlotContentType { get; }

    /// <summary>Keeps explosions from pushing the chip of the slot.</summary>
    public abstract bool IsBlockChipImpulse { get; set; }

    /// <summary>Missing for contents that do not move.</summary>
    public virtual BaseContentAnimator? Animator { get; protected set; }

    /// <summary>
    /// Hits wait by this value, while the clips and views run by the settings, so an override
    /// changes the wait and not the length of the animation.
    /// </summary>
    public virtual float FirstStageDestroyingDuration => M3Settings.HitFirstStageDuration;

    public virtual float SecondStageDestroyingDuration => M3Settings.HitSecondStageDuration;

    public virtual Vector3 DestroyingEffectPosition => CachedTransform.Position;

    /// <summary>Where its flight to a counter begins.</summary>
    public virtual Vector3 CollectionPosition =>
        this is IMultiSlotMechanic { OccupiedSlots.Count: > 0 } ? GetSlotsCenterPosition() : CachedTransform.Position;

    public virtual ISoundData? PressSound => _pressSound;

    public Transform CachedTransform => Transform;

    /// <summary>The scale at rest.</summary>
    public Vector3 StartedLocalSize { get; private set; }

    public Vector3 MaxFallScaling { get; private set; }

    public Vector3 MaxDiagonalFallScaling { get; private set; }

    public float SlotSize { get; private set; }

    public float AppearingStartDistanceToSlot { get; set; }

    public float AppearingEndDistanceToSlot { get; set; }

    public float CalculatedDistanceToSlot { get; set; }

    /// <summary>From 0, unseen, to 1.</summary>
    public float AppearingProgress { get; set; } = 1;

    public ReactiveProperty<bool> IsAppearing { get; } = new(false);

    public ReactiveProperty<bool> IsHiding { get; } = new(false);

    public ReactiveProperty<bool> IsAnimationPaused { get; } = new(false);

    public bool IsContainedInSolution { get; set; }

    /// <summary>The content is in its slot only for a trial.</summary>
    public bool IsTempSwap { get; set; }

    public bool IsGlitting { get; set; }

    /// <summary>
    /// Hits are valid just for a content that has a slot, as IsHitValid asks this first.
    /// </summary>
    public bool IsActiveContent => ParentSlot.Exists();

    public bool IsParentSlotNotNullWithoutBlock => ParentSlot.Exists() && !ParentSlot.Block.Exists();

    public MatchThreeSettings M3Settings => Match3SceneSubmodule.M3Settings;

    /// <summary>
    /// Null where the subclass does not implement the interface, which the code takes as having no
    /// layers; the two casts below work alike.
    /// </summary>
    public ILayered? Layered => this as ILayered;

    public IDestroyable? Destroyable => this as IDestroyable;

    public IColoredMatchable? Colored => this as IColoredMatchable;

    public override void Initialize()
    {
        base.Initialize();
        // Damage reserved in an earlier life would otherwise lower ContentLife from the start.
        ForgetProcessedDamage();
        DestroyingEffect = _destroyingEffect;
        SlotSize = M3Settings.SlotSize;
        ShowView();
        if (Animator is not null)
        {
            Animator.ResetAnimatorParameters();
            // Plays on by itself and passes to idling when the awake state is over.
            StartRoutine(WaitAnimationRoutine(ContentAnimator.AWAKE));
        }
        if (this is IItemGridSizeBlockerHitsInterceptor interceptor)
            interceptor.CurrentHit = HitInfo.Empty;
        // Contents made while the field is still being generated stay silent, so the first filling
        // does not play all their sounds together.
        if (_match3Field.IsFieldGenerated)
            PlayAwakeSound();
    }

    /// <summary>Puts the content into a slot.</summary>
    public virtual void Setup(Slot targetSlot)
    {
        // The parent comes first, because the local position and scale below are relative to it.
        // ParentSlot is set before AttachContent, so the slot receives a content that already
        // knows its place.
        SceneObject.SetParent(targetSlot.SceneObject);
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalScale = StartedLocalSize;
        ParentSlot = targetSlot;
        targetSlot.AttachContent(this);
    }

    /// <summary>
    /// The names depend on the type and present state: layer names need both IDestroyable and
    /// ILayered, and press names need a colour that ItemColorUtils counts as one.
    /// </summary>
    public virtual IEnumerable<string> GetAnimationNames()
    {
        yield return ContentAnimator.AWAKE;
        yield return ContentAnimator.CREATE;
        yield return ContentAnimator.GENERATE;
        yield return ContentAnimator.IDLE;
        if (this is BaseChip)
        {
            yield return ContentAnimator.LANDING;
            yield return ContentAnimator.GLITTING;
            yield return ContentAnimator.UNDER_BLOCK;
        }
        if (Destroyable is not null)
        {
            yield return ContentAnimator.DESTROYING;
            if (Layered is not null)
                yield return ContentAnimator.LAYER_DOWN;
        }
        if (Colored is { } colored && ItemColorUtils.IsColored(colored.Color))
        {
            yield return ContentAnimator.UNPRESS;
            yield return ContentAnimator.PRESS;
            yield return ContentAnimator.PRESSED;
            yield return ContentAnimator.RECOLOR;
        }
    }

    /// <summary>The content's entry in a level file.</summary>
    public virtual SlotContentData GetSlotContentData(Slot fromSlot) => new(SceneObject.Name, SlotContentType);

    /// <summary>
    /// Listeners hear of the press before the view and the sound answer it; subclasses change the
    /// answer in AnswerPress.
    /// </summary>
    public virtual void OnPress(Slot slot)
    {
        OnPressStarted?.Invoke();
        View?.OnViewClick(null);
        AnswerPress();
    }

    public virtual void OnUnpress(bool playSound)
    {
        if (Animator is not null)
            StartRoutine(WaitAnimationRoutine(ContentAnimator.UNPRESS));
        if (playSound)
            SoundModule.PlaySound(_unpressSound);
    }

    public void OnHitAffect() => View?.OnViewHitAffect(null);

    /// <summary>
    /// Hides by scale and leaves the object active, so its routines are not cut off by this; OnKill
    /// restores the size.
    /// </summary>
    public virtual void HideDestroyAnimation() => Transform.LocalScale = Vector3.Zero;

    /// <summary>Grows the content to its size while it comes into view.</summary>
    public virtual void ApplyScaling(float progress) => Transform.LocalScale = StartedLocalSize * GetAppearingSize(progress);

    /// <summary>
    /// A hook for looks other than scale. OnKill calls it with 1, so an override must treat 1 as
    /// the finished look.
    /// </summary>
    public virtual void ApplyVisualChange(float progress)
    {
    }

    public virtual void ShowView()
    {
        if (View is { } view)
            view.ShowView();
        else
            _viewRoot?.SetActive(true);
    }

    public virtual void HideView()
    {
        if (View is { } view)
            view.HideView();
        else
            _viewRoot?.SetActive(false, "hidden with its content");
    }

    /// <summary>
    /// Needs a parent slot, as do GetSlotsPositions and the fallback in GetSlotsCenterPosition.
    /// </summary>
    public virtual int FourSideDistanceTo(Int2 position) => ParentSlot!.position.FourSideDistanceTo(position);

    /// <summary>
    /// The base has nothing to show and reports completion as soon as the routine is stepped.
    /// </summary>
    public virtual IEnumerator StartGlitting(Action? onComplete)
    {
        onComplete?.Invoke();
        yield break;
    }

    /// <summary>The cells that the content covers, column by column.</summary>
    public virtual List<Int2> GetSlotsPositions()
    {
        // The parent slot is the corner with the lowest coordinates: a 2 by 2 content at (3, 4)
        // covers (3, 4), (3, 5), (4, 4) and (4, 5).
        var (width, height) = this is IItemGridSize size ? (size.SizeX, size.SizeY) : (1, 1);
        var positions = new List<Int2>(width * height);
        for (var x = 0; x < width; x++)
            for (var y = 0; y < height; y++)
                positions.Add(ParentSlot!.position + new Int2(x, y));
        return positions;
    }

    public Vector3 GetSlotsCenterPosition()
    {
        if (this is not IMultiSlotMechanic { OccupiedSlots: { Count: > 0 } slots })
            return ParentSlot!.Transform.Position;
        // The mean of the slots' positions: two slots at x 0 and 2 give 1. The check above rules
        // out a division by zero.
        var sum = Vector3.Zero;
        foreach (var slot in slots)
            sum += slot.Transform.Position;
        return sum / slots.Count;
    }

    public void PlayAnimation(string stateName) => Animator?.Play(stateName);

    /// <summary>Back to the first pose, where the animation rests.</summary>
    public void StopAnimation()
    {
        Animator?.Play(ContentAnimator.AWAKE);
        Animator?.Stop();
    }

    public ITweenSequence? PlayTweenClip(ITweenSequenceData? sequenceData, float duration) =>
        PlayTweenClip(sequenceData, duration, CachedTransform);

    public ITweenSequence? PlayTweenClip(ITweenSequenceData? sequenceData, float duration, Transform targetTransform) =>
        sequenceData?.PlayFor(duration, targetTransform);

    protected override void OnWake()
    {
        base.OnWake();
        // Read before this class scales the object, since Setup, ApplyScaling and OnKill all
        // return to this size.
        StartedLocalSize = Transform.LocalScale;
        MaxFallScaling = StartedLocalSize * M3Settings.ChipScaleInFalling;
        MaxDiagonalFallScaling = StartedLocalSize * M3Settings.ChipScaleDiagonalInFalling;
        _generationStartSize = M3Settings.GenerationStartSize;
        Animator = GetComponent<BaseContentAnimator>();
        DestroyingEffect = _destroyingEffect;
    }

    protected override void OnKill()
    {
        base.OnKill();
        // The tweens stop before the scale is restored, or a running one could change the
        // transform afterwards.
        FirstStageSequence?.Stop();
        SecondStageSequence?.Stop();
        FirstStageSequence = SecondStageSequence = null;
        AppearingStartDistanceToSlot = CalculatedDistanceToSlot = 0;
        IsAppearing.Value = IsHiding.Value = IsAnimationPaused.Value = false;
        AppearingProgress = 1;
        // Progress 1 gives the full resting size, whatever the start size is.
        ApplyScaling(1);
        ApplyVisualChange(1);
        if (Destroyable is { } destroyable)
            destroyable.IsMarkedForDestroy = false;
        if (ParentSlot.OrNone() is { } slot)
        {
            // Attached contents are split off while the slot still holds this one; only then does
            // it leave.
            slot.SplitAttachedContents(this);
            slot.DetachContent(this);
        }
        AttachedToContent = null;
        ParentSlot = null;
        // Set once more after the slot is left, so the resting size holds even where ApplyScaling
        // is overridden.
        Transform.LocalScale = StartedLocalSize;
        // Comes after the slot is cleared, so that a routine which finds Life raised also finds
        // the content without a place.
        ForgetHits();
        View?.OnViewKill();
    }

    /// <summary>
    /// Besides the animation and sound, a press asks the rule of the running session for a hint;
    /// without a session that step is skipped.
    /// </summary>
    protected virtual void AnswerPress()
    {
        PlayAnimation(ContentAnimator.PRESS);
        SoundModule.PlaySound(PressSound);
        SessionInfoModule.CurrentSessionInfo?.rule?.ShowHint();
    }

    /// <summary>The share of its full size that a content has on its way into view.</summary>
    protected float GetAppearingSize(float progress) => float.Lerp(_generationStartSize, 1, Math.Clamp(progress, 0, 1));

    /// <summary>
    /// Does not compare Life after the wait, so an action that depends on the same life has to do
    /// so itself.
    /// </summary>
    protected IEnumerator CallAfterWaiting(float delay, Action action)
    {
        yield return new WaitSeconds(delay);
        action();
    }

    protected IEnumerator WaitAnimationRoutine(string stateName)
    {
        // Without an Animator this yields null, and StartIdling still follows with the idle sound.
        yield return Animator?.PlayAndWait(stateName);
        StartIdling();
    }

    protected virtual void StartIdling()
    {
        PlayAnimation(ContentAnimator.IDLE);
        SoundModule.PlaySound(_idleSound);
    }

    protected virtual void ResetAppearing() => Transform.LocalScale = StartedLocalSize;

    protected virtual void PlayAwakeSound() => SoundModule.PlaySound(_awakeSound);
}
