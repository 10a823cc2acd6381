/*
 * Takes a cannon from its level data to its shot. Setup gives it a colour, a side and a number of
 * chips, and enters it in the ColoredTargetCountersSystem. HandleStartCollectionEffect and
 * HandleReachedCollectionEffect then report chips as sent and as landed to _chips, and the landing
 * that fills the count starts the destruction. Destroying winds up, fires through a RocketExploder
 * and kills the cannon, and OnKill takes it out of the systems it was entered in.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Collects chips of its colour from all over the field, and with the last of them fires a shot to one side. Hits do it no harm.</summary>
public sealed class UskoBlaster
    : BaseBlock, IBlaster, IColoredCounterMechanic, IColored, INeedToBeSetup, IDestroyable, ICanBeBlockedForUseHammer
{
    private readonly ChipsToCollect _chips;
    [Authored] private ExplosionSettings _explosionSettings = new();
    [Authored] private float _blowFirstStepDelay = 0;
    [Authored] private float _blowStepDelay = 0;
    [Authored] private RocketExploder _exploder = null!;
    [Authored] private List<SettingsBySide> _settingsBySides = [];
    [Authored] private CannonDestroyEffectBySideConfig _destroyEffectBySideConfig = null!;
    [Authored] private TargetCounterMechanic _targetCounter = null!;
    [Authored] private CollectionEffect _collectionEffect = null!;
    [Authored] private CollectionEffect _bonusCombinationChipsCollectEffect = null!;
    [Authored] private float _disableAsTargetOfCollectedColorChipsDelay = 0;
    [Authored] private IEffect? _chipReachCounterEffect = null;
    [Authored] private ISoundData? _blasterChipCounterSound = null;
    [Authored] private float _chipReachCounterEffectBlockDurationAfetrStart = 0;
    [Authored] private ITweenSequenceData? _counterTapTween = null;
    [Inject] private ColoredTargetCountersSystem _coloredTargetCountersSystem = null!;
    [Inject] private IFieldActivity _fieldActivity = null!;
    private ColoredSlotContentView _contentView = null!;
    /// <summary>
    /// The figure whose animation lengths time the wind-up and the tap. PointToSide sets it, so it
    /// is null until setup.
    /// </summary>
    private SlotContentSkeletalView _view = null!;
    private BlowPattern _resultBlowPattern = null!;
    private IEffect? _exploderEffect;
    private Side _blowWaveSide;
    private ItemColor _color;

    /// <summary>
    /// Made here and not at the field, because a field initializer can't use this.
    /// </summary>
    public UskoBlaster() => _chips = new ChipsToCollect(this);

    [Authored] public int DestroyReward { get; set; } = 0;

    public bool IsMarkedForDestroy { get; set; }

    public int TargetQueueOrder { get; private set; }

    public int TargetCollectRemainedCount
    {
        get => _chips.Unsent;
        set => _chips.Unsent = value;
    }

    public bool CanBeTargetOfCollectedColorChip => _chips.IsOpen;

    public Transform CounterTransform => _targetCounter.Transform;

    public CollectionEffect CollectionEffect => _collectionEffect;

    public CollectionEffect BonusCombinationChipsCollectEffect => _bonusCombinationChipsCollectEffect;

    public override bool IsChipBound => false;

    public override bool CanBeFilledWithGravity => false;

    public override bool CanItContainChip => false;

    public override bool CanGetDamageByHits => false;

    public ItemColor Color
    {
        get => _color;
        set => Repaint(value);
    }

    /// <summary>
    /// Needs _contentView, which OnWake finds, so the cannon has to be awake before it is coloured
    /// or set up.
    /// </summary>
    public void Repaint(ItemColor color)
    {
        _color = color;
        _contentView.SetColor(color);
        _targetCounter.SetTextMaterial(color);
        OverrideDestroyingEffect(_contentView.DestroyEffect);
    }

    public bool IsBlockedForUseHammer(Slot slot) => true;

    public void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        Color = info[LevelItemAttributes.COLOR].ItemColor;
        _contentView.OnSetupByContentInfo(this, slot, info);
        _blowWaveSide = (Side)info[LevelItemAttributes.SIDE].Int;
        // Reads _blowWaveSide, so the side must be known first. It also chooses the blow pattern
        // that Fire uses later.
        PointToSide();
        _exploderEffect = _destroyEffectBySideConfig.GetDestroyEffectBySide(_blowWaveSide);
        _chips.Begin(info[LevelItemAttributes.COUNT].Int);
        TargetQueueOrder = info[LevelItemAttributes.ORDER].Int;
        _targetCounter.SetCountText(_chips.Missing);
        // Comes last, so that the system gets a cannon whose colour, count and order can already
        // be asked for.
        _coloredTargetCountersSystem.AddCountedMechanic(this);
    }

    public void OnSetup(Slot slot)
    {
    }

    public void HandleStartCollectionEffect() => _chips.Send(_disableAsTargetOfCollectedColorChipsDelay);

    /// <summary>The level isn't judged before the shot is over.</summary>
    public void MarkForDestroy()
    {
        IsMarkedForDestroy = true;
        _fieldActivity.Add(this);
    }

    public void HandleReachedCollectionEffect()
    {
        var isFull = _chips.Land();
        // The number is written at setup and at each landing, not when a chip is sent, so a chip
        // on its way doesn't change what the player reads.
        _targetCounter.SetCountText(_chips.Missing);
        _chips.ShowLanding(_chipReachCounterEffect, _blasterChipCounterSound, CounterTransform, _chipReachCounterEffectBlockDurationAfetrStart);
        // The end begins with a landing and not with a sending, so the last chip arrives before
        // the wind-up starts.
        if (isFull)
            StartRoutine(StartDestroyingAfterDelay(GameTime.Scaled.Now));
    }

    public IEnumerator Destroying()
    {
        var life = Life;
        SoundModule.PlaySound(_destroyingSound);
        // The length of the hit animation is both the duration forced on the view and the wait, so
        // the shot comes as the animation ends.
        var windUp = _view.GetAnimationDuration(AnimationType.OnHitAnimation);
        _contentView.OnViewHit(windUp, null);
        yield return new WaitSeconds(windUp);
        // Life was noted before the wait. If it has changed since, this routine belongs to an
        // earlier life of the object and must neither fire nor kill.
        if (life != Life)
            yield break;
        // Has to come before Kill, as it reads the ParentSlot and CurrentHit of the living cannon.
        Fire();
        // The base version is named because the override in this class plays nothing and returns
        // null; the effect is thus held back until the shot.
        base.PlayDestroyEffect();
        _contentView.OnViewDestroy(null);
        SessionInfoModule.CurrentSessionInfo?.rule?.SetMode(PlayingMode.Matching);
        Kill();
    }

    public override void OnPress(Slot slot)
    {
        // The tween gets the length of the click animation, so the number and the figure move for
        // the same time.
        PlayTweenClip(_counterTapTween, _view.GetAnimationDuration(AnimationType.OnClickAnimation), _targetCounter.CounterText.Transform);
        _contentView.OnViewClick(null);
        base.OnPress(slot);
    }

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        SoundModule.PlaySound(_hintSound);
        return _contentView.Glitter(onComplete);
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        data[LevelItemAttributes.COLOR].ItemColor = _color;
        data[LevelItemAttributes.SIDE].Int = (int)_blowWaveSide;
        // Stores the chips not yet sent, not the number the level gave at first. Setup reads the
        // same attribute into Begin, so a cannon made from this data goes on with what was left.
        data[LevelItemAttributes.COUNT].Int = TargetCollectRemainedCount;
        data[LevelItemAttributes.ORDER].Int = TargetQueueOrder;
        return data;
    }

    protected override void OnWake()
    {
        // Found before the base class wakes, so that base code which calls back into this class
        // has a view to work with.
        _contentView = SceneObject.RequireComponent<ColoredSlotContentView>();
        base.OnWake();
    }

    protected override void PlayHitFirstStage(HitInfo hit, Slot slot) => _contentView.OnViewHit(M3Settings.HitFirstStageDuration, null);

    /// <summary>It stands there until it has fired.</summary>
    protected override IEffect? PlayDestroyEffect() => null;

    protected override void OnKill()
    {
        base.OnKill();
        // Ends the activity that MarkForDestroy added. Without it the field would still count as
        // busy after the cannon is gone, and the level would wait to be judged.
        _fieldActivity.Remove(this);
        _coloredTargetCountersSystem.RemoveCountedMechanic(this);
    }

    /// <summary>Turns the figures of all colours. What is written on the cannon stays upright.</summary>
    private void PointToSide()
    {
        // Each side that a level uses needs an entry here: for a missing one Find returns an empty
        // struct, without a blow pattern.
        var settings = _settingsBySides.Find(settings => settings.Side == _blowWaveSide);
        _resultBlowPattern = settings.BlowPattern;
        foreach (var look in _contentView.SlotColorToViews)
            if (look.ContentView is SlotContentSkeletalView { SkeletonAnimation: Component figure } view)
            {
                figure.Transform.LocalRotation = settings.Rotation;
                // The last figure that matches stays here, and its animation lengths serve for
                // whatever colour the cannon has. All figures are turned in this loop, so a later
                // Repaint needn't turn them again.
                _view = view;
            }
    }

    private void Fire()
    {
        var slot = ParentSlot!;
        var shot = new HitInfo(
            SessionInfoModule.CurrentSessionInfo?.rule?.MatchDate ?? 0, _explosionSettings.ExplosionHitReason, slot, ignoreLastMatchDate: true);
        // Each shot gets an exploder of its own from the authored one. Init hands it the side,
        // pattern and effect chosen at setup, and has to come before Explode.
        var exploder = Content.Emit(_exploder);
        // The cannon's own end tells that it is destroyed.
        exploder.Init(
            this, slot, _explosionSettings, _resultBlowPattern, _blowFirstStepDelay, _blowStepDelay, [_blowWaveSide], _exploderEffect, CurrentHit,
            shot, isChipDestroyingEffectBlocked: false, needInvokeDestroyingEvents: false);
        exploder.Explode();
    }

    /// <summary>How the cannon stands when it points to a side, and what its shot reaches.</summary>
    private record struct SettingsBySide(Side Side, Vector3 Rotation, BlowPattern BlowPattern);
}
