using System.Collections;
using Engine.Animation;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;
using R3;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>Everything that occupies a slot: its place, its looks and sounds, and its life.</summary>
public abstract partial class BaseSlotContent : ILiveContent, ISlotContent, IAnimated
{
    [Authored] protected string shortName = "";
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
    [Authored] protected ITweenSequenceData? _firstStageTweenClip = null;
    [Authored] protected ITweenSequenceData? _secondStageTweenClip = null;
    [Authored] private SceneObject? _viewRoot = null;
    [Authored] private bool _isHidingByHiddenArea = true;
    [Authored] private int _match3ChipType = 0;
    [Inject] private Match3Field _match3Field = null!;
    private BaseSlotContent? _attachedContent;
    private Slot? _parentSlot;

    public SceneObject? ViewRoot => _viewRoot;

    public bool IsHidingByHiddenArea => _isHidingByHiddenArea;

    public int Match3ChipType => _match3ChipType;

    public Match3Field Match3Field => _match3Field;

    public virtual Slot? ParentSlot
    {
        get => _parentSlot;
        set => (LastSlot, _parentSlot) = (_parentSlot, value);
    }

    /// <summary>The slot before the present one.</summary>
    public Slot? LastSlot { get; private set; }

    /// <summary>What this content is fixed to.</summary>
    public virtual BaseSlotContent? AttachedToContent
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    public abstract SlotContentData.Type SlotContentType { get; }

    /// <summary>Keeps explosions from pushing the chip of the slot.</summary>
    public abstract bool IsBlockChipImpulse { get; set; }

    /// <summary>Missing for contents that do not move.</summary>
    public virtual BaseContentAnimator? Animator { get; protected set; }

    public virtual float FirstStageDestroyingDuration => M3Settings.HitFirstStageDuration;

    public virtual float SecondStageDestroyingDuration => M3Settings.HitSecondStageDuration;

    public virtual Vector3 DestroyingEffectPosition => CachedTransform.Position;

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

    public bool IsActiveContent => ParentSlot.Exists();

    public bool IsParentSlotNotNullWithoutBlock => ParentSlot.Exists() && !ParentSlot.Block.Exists();

    public MatchThreeSettings M3Settings => Match3SceneSubmodule.M3Settings;

    public ILayered? Layered => this as ILayered;

    public IDestroyable? Destroyable => this as IDestroyable;

    public IColoredMatchable? Colored => this as IColoredMatchable;

    public override void Initialize() => throw new NotImplementedException();

    public virtual void Setup(Slot targetSlot) => throw new NotImplementedException();

    public virtual IEnumerable<string> GetAnimationNames() => throw new NotImplementedException();

    /// <summary>The content's entry in a level file.</summary>
    public virtual SlotContentData GetSlotContentData(Slot fromSlot) => new(SceneObject.Name, SlotContentType);

    public virtual void OnPress(Slot slot) => throw new NotImplementedException();

    public virtual void OnUnpress(bool playSound) => throw new NotImplementedException();

    public virtual void HideDestroyAnimation() => Transform.LocalScale = Vector3.Zero;

    public virtual void ApplyScaling(float progress) => throw new NotImplementedException();

    public virtual void ApplyVisualChange(float progress)
    {
    }

    public virtual void ShowView() => _viewRoot?.SetActive(true);

    public virtual void HideView() => _viewRoot?.SetActive(false, "hidden with its content");

    public virtual int FourSideDistanceTo(Int2 position) => throw new NotImplementedException();

    public virtual IEnumerator StartGlitting(Action? onComplete)
    {
        onComplete?.Invoke();
        yield break;
    }

    public virtual List<Int2> GetSlotsPositions() => throw new NotImplementedException();

    public Vector3 GetSlotsCenterPosition() => throw new NotImplementedException();

    public void PlayAnimation(string stateName) => Animator?.Play(stateName);

    public void StopAnimation() => throw new NotImplementedException();

    public ITweenSequence? PlayTweenClip(ITweenSequenceData? sequenceData, float duration) =>
        PlayTweenClip(sequenceData, duration, CachedTransform);

    public ITweenSequence? PlayTweenClip(ITweenSequenceData? sequenceData, float duration, Transform targetTransform) =>
        throw new NotImplementedException();

    protected override void OnWake() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();

    protected IEnumerator CallAfterWaiting(float delay, Action action) => throw new NotImplementedException();

    protected IEnumerator WaitAnimationRoutine(string stateName) => throw new NotImplementedException();

    protected virtual void StartIdling() => throw new NotImplementedException();

    protected virtual void ResetAppearing() => Transform.LocalScale = StartedLocalSize;

    protected virtual void PlayAwakeSound() => SoundModule.PlaySound(_awakeSound);
}
