using System.Collections;
using System.Runtime.CompilerServices;
using Orvat.Framework.OrvatTween;
using Orvat.Framework.OrvatTween.ValueObjects;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>Everything that falls, swaps and matches.</summary>
public abstract partial class BaseChip : BaseSlotContent, IHintTarget
{
    private const int HintOrderOffset = 1;

    /// <summary>How near the chip is while it is shuffled.</summary>
    [Authored] private float _shuffleZCoord = 0;

    [Authored] private bool _isScalingInFalling = true;
    [Authored] private bool _canBeShuffled = false;
    [Authored] private ITweenSequenceData? _idleHintContentTweenClip = null;
    [Authored] private ITweenSequenceData? _moveHintContentTweenClip = null;
    [Authored] private ITweenSequenceData? _doubleTapHintContentTweenClip = null;
    [Authored] private IEffect? _glowChipEffect = null;
    [Inject] private IFallSystem _fallSystem = null!;

    /// <summary>The chip's own pictures, as they are drawn at rest.</summary>
    private (Renderer Picture, string Layer, int Order)[] _pictures = [];

    /// <summary>How far the chip is drawn over its neighbours, by whatever moves it.</summary>
    private int _orderOffset;

    private (string Layer, int OrderOffset)? _raise;

    /// <summary>A chip that a lesson moves lies over its neighbour.</summary>
    private bool _isRaisedByHint;
    private bool _isShuffled;
    private ITweenSequence? _activeTween;

    public event Action? OnGeneratedEvent;
    public event Action? OnLandingEvent;

    /// <summary>While a chip is in the list, the level does not begin.</summary>
    public static List<BaseChip> BusyList { get; } = [];

    public bool IsScalingInFalling
    {
        get => _isScalingInFalling;
        set => _isScalingInFalling = value;
    }

    public bool CanBeShuffled
    {
        get => _canBeShuffled;
        set => _canBeShuffled = value;
    }

    public ITweenSequenceData? IdleHintContentTweenClip => _idleHintContentTweenClip;

    public ITweenSequenceData? MoveHintContentTweenClip => _moveHintContentTweenClip;

    public ITweenSequenceData? DoubleTapHintContentTweenClip => _doubleTapHintContentTweenClip;

    public IFallSystem FallSystem => _fallSystem;

    public override SlotContentData.Type SlotContentType => SlotContentData.Type.Chip;

    public override bool IsBlockChipImpulse { get; set; }

    public override Slot? ParentSlot
    {
        get => base.ParentSlot;
        set
        {
            if (IsLanding && value != base.ParentSlot)
                _fallSystem.StopLanding(this);
            base.ParentSlot = value;
        }
    }

    public virtual bool IsSwapAllowed => !IsSwapBlocked;

    public virtual bool CanBeSwappedDiagonally => false;

    public virtual bool IsMatchable => false;

    public virtual bool IsHittingVulnerableToNearMatchContents => false;

    protected virtual IAlfaSettable? AlfaSettable => null;

    public bool IsSwapBlocked { get; set; }

    public bool IsHinted { get; set; }

    public bool IsCharged { get; protected set; }

    public bool IsShuffled
    {
        get => _isShuffled;
        set
        {
            var depth = value ? _shuffleZCoord : Transform.Parent?.Position.Z ?? 0;
            Transform.Position = Transform.Position with { Z = depth };
            _isShuffled = value;
        }
    }

    /// <summary>Takes part in a combination that becomes a bonus.</summary>
    public bool IsCombinationPart { get; set; }

    public bool IsWithoutReward { get; set; }

    public float GenerationStartAlpha { get; set; }

    /// <summary>The glow around a hinted chip, while it can still be broken off.</summary>
    protected IManualBreakEffect? ActiveEffect { get; private set; }

    public override void Initialize()
    {
        base.Initialize();
        if (Original?.GetComponent<BaseChip>() is { } template)
            _canBeShuffled = template._canBeShuffled;
        GenerationStartAlpha = M3Settings.GenerationStartAlpha;
        ReactiveFalling.Value = false;
    }

    public override void Setup(Slot targetSlot)
    {
        SetImpulse(Vector3.Zero);
        ResetPhysicsParameters();
        base.Setup(targetSlot);
    }

    /// <summary>Puts the chip into a slot for a trial.</summary>
    public void SetTempParentSlot(Slot? tempSlot, bool isTempSwap)
    {
        // The mark holds as long as the slot changes hands, so that nobody takes the trial for a move.
        IsTempSwap |= isTempSwap;
        // A chip that lands meanwhile goes on with it.
        base.ParentSlot = tempSlot;
        IsTempSwap = isTempSwap;
    }

    /// <summary>Takes the chip out of its slot. It stays where it is seen.</summary>
    public void ParentRemove()
    {
        if (ParentSlot.OrNone() is { } slot)
            slot.Chip = null;
    }

    public void OnGenerated()
    {
        IsGeneratedAndFlyingToFirstParentSlot = true;
        OnGeneratedEvent?.Invoke();
    }

    public void OnLanding()
    {
        SoundModule.PlaySound(_landingSound);
        OnLandingEvent?.Invoke();
    }

    /// <summary>A hinted chip is animated already and only sounds.</summary>
    protected override void AnswerPress()
    {
        if (IsHinted)
            SoundModule.PlaySound(PressSound);
        else
            base.AnswerPress();
    }

    public override void OnUnpress(bool playSound)
    {
        if (!IsHinted)
            base.OnUnpress(playSound);
        else if (playSound)
            SoundModule.PlaySound(_unpressSound);
    }

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        SoundModule.PlaySound(_hintSound);
        if (Animator is not null && !IsAnimationPaused.Value)
            yield return Animator.PlayAndWait(ContentAnimator.GLITTING);
        StartIdling();
        onComplete?.Invoke();
    }

    public virtual void PauseAnimation()
    {
        IsAnimationPaused.Value = true;
        StartIdling();
    }

    public virtual void ResumeAnimation()
    {
        IsAnimationPaused.Value = false;
        StartIdling();
    }

    public void StopIdling()
    {
        if (Animator?.IsPlaying(ContentAnimator.IDLE) == true)
            Animator.Stop();
    }

    public virtual void PlayHintIdle() => StartHint(_idleHintContentTweenClip, Vector3.Zero, Vector3.Zero);

    public virtual void PlayHintMove(Vector3 from, Vector3 to) => StartHint(_moveHintContentTweenClip, from, to);

    public virtual void PlayHintDoubleTap() => StartHint(_doubleTapHintContentTweenClip, Vector3.Zero, Vector3.Zero);

    public virtual void PlayTutorialHintIdle() => PlayHintIdle();

    public virtual void PlayTutorialHintDoubleTap() => PlayHintDoubleTap();

    public virtual void PlayTutorialHintMove(Vector3 from, Vector3 to)
    {
        PlayHintMove(from, to);
        _isRaisedByHint = true;
        ChangeRenderersOrderOffset(HintOrderOffset);
    }

    public virtual void StopHint()
    {
        IsHinted = false;
        if (_isRaisedByHint)
            ChangeRenderersOrderOffset(-HintOrderOffset);
        _isRaisedByHint = false;
        if (_activeTween is { } tween)
        {
            _activeTween = null;
            var place = Transform.Position;
            tween.GoToEnd().Stop();
            ReturnFrom(place);
        }
        ActiveEffect.OrNone()?.Break();
        ActiveEffect = null;
    }

    public virtual void PlayCreateByMatchAnimation()
    {
    }

    public virtual void PlayCreateByFinalBlastAnimation()
    {
    }

    public virtual void PlayCreateByRemoveColorBombAnimation()
    {
    }

    /// <summary>Until it is reset. A second time adds to the first.</summary>
    public void SetSortingLayerWithOrderOffset(string sortingLayer, int orderOffset)
    {
        _raise = (sortingLayer, (_raise?.OrderOffset ?? 0) + orderOffset);
        SortPictures();
    }

    public void ChangeRenderersOrderOffset(int offset)
    {
        _orderOffset += offset;
        SortPictures();
    }

    public void ResetSortingLayerAndOrder()
    {
        if (_raise is null)
            return;
        _raise = null;
        SortPictures();
    }

    public IEnumerator ResetSortingLayerAndOrderAfterDelay()
    {
        yield return new WaitSeconds(M3Settings.CreatedByMatchBonusChangeRenderingSortingDuration);
        ResetSortingLayerAndOrder();
    }

    protected override void OnWake()
    {
        base.OnWake();
        _pictures =
            [.. SceneObject.GetComponentsInChildren<Renderer>(includeInactive: true).Select(picture => (picture, picture.SortingLayer, picture.SortingOrder))];
    }

    protected override void OnKill()
    {
        _isScalingInFalling = true;
        _fallSystem.StopLanding(this);
        StopHint();
        // Whoever raised the chip may not have put it down.
        (_raise, _orderOffset) = (null, 0);
        SortPictures();
        base.OnKill();
        StopAnimation();
        AlfaSettable?.SetAlphaForRenderer(1);
        ResetPhysicsParameters();
        IsCharged = IsContainedInSolution = IsTempSwap = false;
        IsGravityBlocked = IsMoveToParentSlotBlocked = IsSwapBlocked = false;
        IsShuffled = IsCombinationPart = IsWithoutReward = IsGeneratedAndFlyingToFirstParentSlot = false;
        VerticalScalingProgress = 0;
        NextSlotNumberSinceStartFalling = 1;
        StopRoutines();
    }

    protected override void StartIdling()
    {
        if (IsAnimationPaused.Value)
            PlayAnimation(ContentAnimator.UNDER_BLOCK);
        else
            base.StartIdling();
    }

    /// <summary>Plays the clip again and again until the hint stops.</summary>
    protected void RepeatHintTweenClip(ITweenSequenceData? tweenSequenceData, Vector3 fromPosition, Vector3 toPosition)
    {
        if (tweenSequenceData is null)
        {
            Log.Warning($"#Hint#{SceneObject.Name}: Can't play HintTweenClip because tween data is null");
            return;
        }
        if (tweenSequenceData.GetValueObject<TweenVector3FromValueObject>() is { } way)
        {
            way.From = fromPosition;
            way.To = toPosition;
        }
        // A hand that points at the chip keeps time with it.
        _activeTween = tweenSequenceData.CreateTweenSequence(Transform).SetLoops(-1).Play(0);
    }

    private void SortPictures()
    {
        foreach (var (picture, layer, order) in _pictures)
            if (picture.Exists())
                (picture.SortingLayer, picture.SortingOrder) = (_raise?.Layer ?? layer, order + _orderOffset + (_raise?.OrderOffset ?? 0));
    }

    private void StartHint(ITweenSequenceData? clip, Vector3 from, Vector3 to)
    {
        StopHint();
        IsHinted = true;
        if (clip is not null)
            RepeatHintTweenClip(clip, from, to);
        if (_glowChipEffect is null)
            return;
        var glow = Content.Emit(_glowChipEffect);
        ActiveEffect = glow as IManualBreakEffect;
        glow.SceneObject.SetParent(SceneObject);
        glow.Transform.LocalPosition = Vector3.Zero;
        glow.Play();
    }

    [ModuleInitializer]
    internal static void ResetBusyList() => RunOnce.BeforeFirstScene(BusyList.Clear);
}
