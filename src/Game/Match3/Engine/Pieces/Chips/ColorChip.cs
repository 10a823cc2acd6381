/*
 * Carries a coloured chip from setup to its end: it takes the colour from level data through
 * Repaint, shows hints and charging, and chooses the tweens and durations of a hit.
 * PlayHitFirstStage decides between moving into a combination, a fast end and the plain tween, and
 * stores the durations that the public properties report. IsCombinationPart, set on the first of
 * these ways, then steers the second stage and the destroy effect. These flags and durations stay
 * changed until Initialize puts them back, so it has to run before the chip is used again.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

/// <summary>The chip of the game: one colour, matched with its like.</summary>
public class ColorChip
    : BaseChip, IColoredMatchable, IDestroyable, IDefaultSlotContent, IDefaultChip, INeedToBeSetup, ISpriteRendererLayerModifiable,
        IHasDummyView, ICarpetFillableContent, IChargeable
{
    [Authored] private ColorChipView? _view = null;
    [Authored] private int _destroyReward = 0;
    [Authored] private float _chargingScale = 0;
    [Authored] private float _chargingScaleDuration = 0;
    [Authored] private float _chargingImpulsePower = 0;
    [Authored] private float _chargingImpulsePeriod = 0;
    [Authored] private float _fastDestroyingDuration = 0;
    [Authored] private ITweenSequenceData? _fastDestroyingHitFirstStageTween = null;

    /// <summary>By the side on which the chip lies.</summary>
    [Authored] private Dictionary<Side, ITweenSequenceData> _moveChipCustomClips = [];

    [Authored] private ITweenSequenceData? _moveChipInCenterOfSolutionTweenClip = null;

    private bool _isDestroyAnimationEnabled = true;
    private bool _isHitFirstStageWaitEnabled = true;
    private float _firstStageDestroyingDuration;
    private float _secondStageDestroyingDuration;
    private Routine? _shakeRoutine;
    private Routine? _scaleRoutine;

    public ItemColor Color
    {
        // The view keeps the colour. Without a view, reading gives Unknown and a written colour is
        // lost.
        get => _view?.Color ?? ItemColor.Unknown;
        set
        {
            if (_view is not null)
                _view.Color = value;
            // A new colour also ends any scaling. Grow keeps its own count, so on a charging chip
            // its next step sets the scale again.
            Transform.LocalScale = Vector3.One;
        }
    }

    public int DestroyReward => IsWithoutReward ? 0 : _destroyReward;

    public bool IsMarkedForDestroy { get; set; }

    /// <summary>The slot of the bomb that counted the chip as its own.</summary>
    public Slot? KillerSlot { get; set; }

    public bool IsFastDestroyingEnabled { get; set; }

    public bool CanFillSlotWithCarpet => true;

    public override bool IsMatchable => true;

    public override bool IsHittingVulnerableToNearMatchContents => true;

    public override BaseContentAnimator? Animator => _view?.Animator;

    /// <summary>
    /// Gives 0 once PlayHitFirstStage found nothing to play, whatever the field still holds.
    /// </summary>
    public override float FirstStageDestroyingDuration => _isHitFirstStageWaitEnabled ? _firstStageDestroyingDuration : 0;

    public override float SecondStageDestroyingDuration => _secondStageDestroyingDuration;

    protected override bool IsHitFirstStageWaitEnabled => _isHitFirstStageWaitEnabled;

    protected override IAlfaSettable? AlfaSettable => _view;

    /// <summary>Its end is shown by the goal that collects it.</summary>
    private bool IsGoalsColor => SessionInfoModule.CurrentSessionInfo?.IsGoalsColor(Color) == true;

    /// <summary>
    /// Worked out at each use, so it follows IsCombinationPart at once, unlike the field
    /// _secondStageDestroyingDuration, which keeps what was last stored.
    /// </summary>
    private float SecondStageDuration => IsCombinationPart
        ? M3Settings.ColorChipSecondStageHitDurationIfCombinationPart
        : M3Settings.ColorChipSecondStageHitDuration;

    public override void Initialize()
    {
        base.Initialize();
        _isDestroyAnimationEnabled = true;
        _isHitFirstStageWaitEnabled = true;
        IsCombinationPart = false;
        IsFastDestroyingEnabled = false;
        _firstStageDestroyingDuration = M3Settings.ColorChipFirstStageHitDuration;
        _secondStageDestroyingDuration = M3Settings.ColorChipSecondStageHitDuration;
        _view?.ResetSpritesRenderers();
        _view?.Reset();
    }

    public virtual void Repaint(ItemColor color)
    {
        // The session may turn a placeholder such as UniversalPattern_1 into a real colour.
        // Without a session or a changer the colour is taken as it is.
        Color = SessionInfoModule.CurrentSessionInfo?.ColorChanger?.ChangeColor(color) ?? color;
        // Inactive parts are painted too, or they would show an old colour when switched on later.
        foreach (var view in SceneObject.GetComponentsInChildren<SetSpriteColor>(includeInactive: true))
            view.SetColor(Color);
    }

    public bool CanBeSetInNewSlot(LevelDesign profile, SlotSettings slot) => true;

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        data[LevelItemAttributes.COLOR].ItemColor = Color;
        return data;
    }

    public void OnSetupByContentInfo(Slot slot, SlotContentData info) => InitDummyView(info);

    /// <summary>
    /// Only clears the mark and leaves the colour alone; the setup by content info is the one that
    /// repaints.
    /// </summary>
    public void OnSetup(Slot slot) => IsMarkedForDestroy = false;

    public void InitDummyView(SlotContentData info)
    {
        IsMarkedForDestroy = false;
        Repaint(info[LevelItemAttributes.COLOR].ItemColor);
    }

    public void SetLayerImage(SortingLayerAndOrder layerBinder) => _view?.SetLayerImage(layerBinder);

    /// <summary>
    /// Holds until Initialize. Destroying still plays its sound and keeps its wait.
    /// </summary>
    public override void HideDestroyAnimation() => _isDestroyAnimationEnabled = false;

    public override void ShowView()
    {
        if (_view is not null)
            _view.SceneObject.SetActive(true);
        else
            Log.Exception(new InvalidOperationException("#ColorChip#Unable to ShowView because _viewInstance is null"));
    }

    public override void HideView()
    {
        if (_view is not null)
            _view.SceneObject.SetActive(false, "the chip is hidden");
        else
            Log.Exception(new InvalidOperationException("#ColorChip#Unable to HideView because _viewInstance is null"));
    }

    public override void PlayHintIdle()
    {
        base.PlayHintIdle();
        UpdateHintColor();
    }

    public override void PlayHintMove(Vector3 from, Vector3 to)
    {
        base.PlayHintMove(from, to);
        UpdateHintColor();
    }

    /// <summary>Grows and shakes while a bonus charges the chip.</summary>
    public void PlayCharging()
    {
        if (_view is null)
            return;
        // Ends a charge already running, so that two pairs of routines do not work on one chip. It
        // also clears IsCharged, so the flag has to be set after it, and before the routines
        // start, because both loop on it.
        StopCharging();
        IsCharged = true;
        _shakeRoutine = StartRoutine(Shake());
        _scaleRoutine = StartRoutine(Grow());
    }

    public void StopCharging()
    {
        IsCharged = false;
        _scaleRoutine?.Stop();
        _scaleRoutine = null;
        // Stopping Grow skips its last line, so the size is put back here, after the stop and not
        // before, or Grow could still change it.
        Transform.LocalScale = StartedLocalSize;
        _shakeRoutine?.Stop();
        _shakeRoutine = null;
    }

    public IEnumerator Destroying()
    {
        SoundModule.PlaySound(_destroyingSound);
        // A chip of a goal's colour skips only the animation; the sound and the wait below stay
        // the same.
        if (_isDestroyAnimationEnabled && Animator is { } animator && !IsGoalsColor)
        {
            animator.Stop();
            animator.Play(ContentAnimator.DESTROYING);
        }
        if (SecondStageDuration > 0)
            yield return new WaitSeconds(SecondStageDuration);
    }

    public ITweenSequenceData? GetMoveChipInCenterOfSolutionTweenClip(Vector3 fromPosition, Vector3 toPosition)
    {
        // Whole slots, so that a hair of difference does not make a straight way slanted.
        var offset = (fromPosition - toPosition) / SlotSize;
        // The side tells where the chip lies as seen from its target. An offset of (0.98, 0.03)
        // slots becomes (1, 0), a straight side.
        var side = SideUtils.ToSide(new Int2((int)MathF.Round(offset.X), (int)MathF.Round(offset.Y)));
        // A side with no clip, or with an empty entry, takes the common clip. The result is null
        // when that is not set either.
        return _moveChipCustomClips.GetValueOrDefault(side) ?? _moveChipInCenterOfSolutionTweenClip;
    }

    protected override void OnKill()
    {
        // Forgets the bomb, so that a chip used again does not count as belonging to its slot.
        KillerSlot = null;
        StopCharging();
        base.OnKill();
    }

    protected override IEffect? PlayDestroyEffect()
    {
        // Chips that merge or fly to a goal get no effect of their own. The notices of the start
        // and the end are then raised here, one right after the other, and null is returned for
        // the effect.
        if (!IsCombinationPart && !IsGoalsColor)
            return base.PlayDestroyEffect();
        Match3SceneSubmodule.InvokeSlotContentDestroyedEffectStarted(this, CurrentHit);
        Match3SceneSubmodule.InvokeSlotContentDestroyed(this, CurrentHit);
        return null;
    }

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot)
    {
        // The order of the cases matters: a chip in a combination moves to the centre even if a
        // fast end is enabled. PlayHitSecondStage keeps to the same order by testing
        // IsCombinationPart.
        if (hit.CenterCombination.OrNone() is { } center)
        {
            MoveIntoCombination(slot, center);
        }
        else if (IsFastDestroyingEnabled)
        {
            // Both durations are replaced, so that the properties report the short first stage and
            // no second one.
            _firstStageDestroyingDuration = _fastDestroyingDuration;
            _secondStageDestroyingDuration = 0;
            FirstStageSequence = PlayTweenClip(_fastDestroyingHitFirstStageTween, _fastDestroyingDuration);
        }
        else if (M3Settings.PlayFirstStageTweenClip)
        {
            FirstStageSequence = PlayTweenClip(_firstStageTweenClip, M3Settings.ColorChipFirstStageHitDuration);
        }
        else
        {
            // With no tween there is nothing to wait for, and FirstStageDestroyingDuration gives 0
            // from here on.
            _isHitFirstStageWaitEnabled = false;
        }
    }

    protected override void PlayHitSecondStage(HitInfo hit)
    {
        // A fast end has no second stage.
        var duration = IsFastDestroyingEnabled && !IsCombinationPart ? 0 : SecondStageDuration;
        if (duration > 0)
            SecondStageSequence = PlayTweenClip(_secondStageTweenClip, duration);
    }

    private void MoveIntoCombination(Slot slot, Slot center)
    {
        // Has to come before the clip is filled in below, which takes its duration from this
        // field.
        _firstStageDestroyingDuration = M3Settings.ColorChipFirstStageHitDurationIfCombinationPart;
        _secondStageDestroyingDuration = M3Settings.ColorChipSecondStageHitDurationIfCombinationPart;
        SoundModule.PlaySound(_moveInCenterSound);
        // Charging, landing and leftover impulse are ended first, since they would move or scale
        // the chip against the tween.
        StopCharging();
        FallSystem.StopLanding(this);
        SetImpulse(Vector3.Zero);
        // Set before the clip is looked up, so a chip without a clip stays in place but is still
        // treated as part of the combination.
        IsCombinationPart = true;

        var target = center.Transform.Position;
        if (GetMoveChipInCenterOfSolutionTweenClip(slot.Transform.Position, target) is not { } clip)
            return;
        // The authored clip cannot know the centre, so the target and duration of this hit are
        // written in before the sequence is created.
        if (clip.GetValueObject<TweenCombineValueObject>() is { } values)
        {
            values.Duration = new Duration(_firstStageDestroyingDuration);
            values.To = target;
        }
        // Puts the chip exactly on the centre at the end, even if the clip has no value object to
        // take the target.
        FirstStageSequence = clip.CreateTweenSequence(Transform).OnComplete(() => Transform.Position = target).Play(0);
    }

    /// <summary>
    /// An effect that has no colour fails the cast and is left as it is.
    /// </summary>
    private void UpdateHintColor() => (ActiveEffect.OrNone() as IColoredView)?.SetColor(Color);

    private IEnumerator Grow()
    {
        if (_chargingScaleDuration > 0)
        {
            var scale = StartedLocalSize.X;
            // Scale gained in a second: from 1 to 1.2 in 0.5 seconds gives 0.4, so a frame of 0.05
            // seconds adds 0.02.
            var speed = (_chargingScale - scale) / _chargingScaleDuration;
            // Only growth is played step by step. A target at or below the starting size skips the
            // loop and is set at once below.
            while (IsCharged && scale < _chargingScale)
            {
                scale += speed * GameTime.Delta;
                Transform.LocalScale = new Vector3(scale);
                yield return null;
            }
        }
        else
        {
            Log.Warning("#BaseChip# Can't play ChargingScaleRoutine because _chargingScaleDuration equals zero");
        }
        // The last step can go past the target, so the exact size is set here; a charge that ended
        // meanwhile goes back to the starting size.
        Transform.LocalScale = IsCharged ? new Vector3(_chargingScale) : StartedLocalSize;
    }

    /// <summary>Pushes the chip to and fro, never twice to the same side.</summary>
    private IEnumerator Shake()
    {
        var side = SideUtils.All.GetRandom();
        while (IsCharged)
        {
            // Turns to the far side of the last push and then a few random steps from there. The
            // side drawn above is only a start and gets no push itself.
            side = SideUtils.Rotate(SideUtils.Mirror(side), Randomness.Game.Range(-2, 3));
            AddImpulse(SideUtils.ToInt2(side).ToVector() * _chargingImpulsePower);
            yield return new WaitSeconds(_chargingImpulsePeriod);
        }
        Transform.LocalScale = StartedLocalSize;
    }
}
