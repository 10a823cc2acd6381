/*
 * Turns the destruction or the mix of a boomerang into up to two exploders: an optional blast
 * around its slot, and a flight whose targets depend on a LocalMixingConfig. Destroying starts
 * Mixing without a second chip, unless OnPrepareBombMix has marked this boomerang as part of a
 * mix; then the flight is left to whoever calls Mixing. SetupResultHit has to come before Mixing,
 * which hands the hit made there to the blast. Initialize clears the mix mark and the pattern
 * override for the next life.
 */
using System.Collections;
using Engine.Animation;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A bonus that blows a small pattern around itself and then flies to where it is needed most.</summary>
public sealed class UskoBoomerang : BaseChip, IBomb, IBoomerang, ICarpetFillableContent, IBlowPatternProvider
{
    [Inject] private IComeBackLocker _comeBackLocker = null!;

    /// <summary>None for no explosion around the boomerang.</summary>
    [Authored] private BasePatternBombExploder? _baseExploder = null;

    [Authored] private ExplosionSettings _baseExplosionSettings = new();
    [Authored] private BlowPattern _baseBlowPattern = new();
    [Authored] private List<Side> _baseBlowWaveSides = [];
    [Authored] private float _baseBlowFirstStepDelay = 0;
    [Authored] private float _baseBlowStepDelay = 0;
    [Authored] private ExplosionSettings _explosionSettings = new();
    [Authored] private bool _isSlotFallingDisabledDuringMixing = true;
    [Authored] private bool _isKilledInMix = false;
    [Authored] private int _mixingPriority = 0;
    [Authored] private BoomerangExploder _exploderTemplate = null!;
    [Authored] private HitReason _explosionType = HitReason.BombExplosion;
    [Authored] private StrikeEffect _strikeEffect = null!;
    [Authored] private IEffect? _onReachEffect = null;

    /// <summary>For going off alone.</summary>
    [Authored] private LocalMixingConfig _selfHitBehaviour = new();

    /// <summary>For a mix with a chip that has no pair below.</summary>
    [Authored] private LocalMixingConfig _simpleChipHitBehaviour = new();

    [Authored] private List<ChipMixingConfigPair> _chipMixingConfigPairs = [];
    [Authored] private ISkeletonHolder? _skeletonAnimation = null;
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _createByMatchAnimationName = "";
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _idleAnimationName = "";
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _createByFinalBlastAnimationName = "";
    [Authored, SkeletonAnimationName(nameof(_skeletonAnimation))] private string _createByRemoveColorBombAnimationName = "";
    private BonusFigure? _figure;
    private HitInfo _explosionHitInfo;
    private bool _isInMix;
    private BlowPattern? _blowPatternOverride;

    public int DestroyReward => 0;

    public bool IsExplodedOnSwap => true;

    public bool IsExplodedOnTapBonusActivation { get; set; } = true;

    public bool CanFillSlotWithCarpet => true;

    public bool IsKilledInMix => _isKilledInMix;

    public int MixingPriority => _mixingPriority;

    /// <summary>
    /// An override lasts until Initialize, or until OverrideBlowPattern is called with null. Mixing
    /// reads the pattern once, so an override has to be set before that.
    /// </summary>
    public BlowPattern BlowPattern => _blowPatternOverride ?? _baseBlowPattern;

    /// <summary>Until the boomerang is gone, nothing comes back.</summary>
    public bool IsMarkedForDestroy
    {
        get;
        set
        {
            field = value;
            // The lock follows the flag. OnKill removes the lock without changing the flag, so it
            // doesn't depend on anybody resetting it.
            if (value)
                _comeBackLocker.AddLocker(this);
            else
                _comeBackLocker.RemoveLocker(this);
        }
    }

    private BonusFigure Figure => _figure ??= new BonusFigure(_skeletonAnimation, _idleAnimationName);

    public override void Initialize()
    {
        base.Initialize();
        _isInMix = false;
        _blowPatternOverride = null;
        // Can be changed from outside, so each life starts again from the default.
        IsExplodedOnTapBonusActivation = true;
        // Initialize can run more than once on the same object. Removing the handler first keeps
        // it subscribed once, and removing one that isn't there does nothing.
        Match3SceneSubmodule.OnPrepareBombMix -= OnPrepareBombMix;
        Match3SceneSubmodule.OnPrepareBombMix += OnPrepareBombMix;
        Figure.Start();
    }

    public void OverrideBlowPattern(BlowPattern? blowPatternOverride) => _blowPatternOverride = blowPatternOverride;

    public IEnumerator Destroying()
    {
        // A mix has to announce itself before this point, because the mark is read right below and
        // no later announcement is heard.
        Match3SceneSubmodule.OnPrepareBombMix -= OnPrepareBombMix;
        // Mixing is started on its own and not waited for, so destruction doesn't depend on how
        // long the flight takes.
        if (!_isInMix)
            Routine.Start(Mixing(null));
        yield break;
    }

    public IEnumerator Mixing(BaseChip? secondChip) => Mixing(secondChip, null);

    public IEnumerator Mixing(BaseChip? secondChip, OverrideBoomerangMixEffectsData? data)
    {
        // Without a slot there is nowhere to start from: nothing is emitted and the figure stays
        // visible.
        if (ParentSlot.OrNone() is not { } slot)
            yield break;
        if (_baseExploder is not null)
        {
            var blast = Content.Emit(_baseExploder);
            // The blast carries the hit stored by SetupResultHit, while the flight below gets a
            // newly made one.
            blast.Init(
                this, slot, _baseExplosionSettings, BlowPattern, _baseBlowFirstStepDelay, _baseBlowStepDelay, _baseBlowWaveSides,
                DestroyingEffect, CurrentHit, _explosionHitInfo, isChipDestroyingEffectBlocked: false, needInvokeDestroyingEvents: true);
            blast.Explode();
        }
        SoundModule.PlaySound(_destroyingSound);
        var exploder = Content.Emit(_exploderTemplate);
        exploder.Init(
            slot, secondChip, GetLocalMixingConfig(secondChip), _strikeEffect, _onReachEffect, _explosionSettings, CreateBoomerangHitInfo(),
            _isSlotFallingDisabledDuringMixing, data);
        exploder.Explode();
        // From now on it is seen in flight.
        Figure.Hide();
    }

    /// <summary>
    /// A second chip takes the first pair in list order whose chip has equal content, so the order
    /// matters if several match. Without a match the simple behaviour is used.
    /// </summary>
    public LocalMixingConfig GetLocalMixingConfig(BaseChip? secondChip) => secondChip is null
        ? _selfHitBehaviour
        : _chipMixingConfigPairs.Find(pair => secondChip.EqualContent(pair.Chip))?.LocalMixingConfig ?? _simpleChipHitBehaviour;

    /// <summary>
    /// Reads the match date at the moment of the call, so it gives the later date only after
    /// SetupResultHit has raised it. Outside a session the date is 0.
    /// </summary>
    public HitInfo CreateBoomerangHitInfo() =>
        new(SessionInfoModule.CurrentSessionInfo?.rule?.MatchDate ?? 0, _explosionType, ParentSlot, ignoreLastMatchDate: true);

    public override void PlayCreateByMatchAnimation()
    {
        base.PlayCreateByMatchAnimation();
        Figure.PlayOnce(_createByMatchAnimationName);
        this.ShowAboveMatch();
    }

    public override void PlayCreateByFinalBlastAnimation() => Figure.PlayOnce(_createByFinalBlastAnimationName);

    public override void PlayCreateByRemoveColorBombAnimation() => Figure.PlayOnce(_createByRemoveColorBombAnimationName);

    public override void PauseAnimation()
    {
        base.PauseAnimation();
        Figure.SetSpeed(0);
    }

    public override void ResumeAnimation()
    {
        Figure.SetSpeed(1);
        base.ResumeAnimation();
    }

    public override IEnumerable<string> GetAnimationNames() =>
        [
            .. base.GetAnimationNames(), ContentAnimator.SPAWN_FROM_AMULET, ContentAnimator.SPAWN_FROM_FINAL_BLAST,
            ContentAnimator.SPAWN_FROM_BONUS_BOX,
        ];

    /// <summary>The flying boomerangs hit later than the explosion around them.</summary>
    protected override void SetupResultHit(HitInfo hit)
    {
        // Keeps the date of the incoming hit, and only then is the rule's date raised. If the hit
        // has date 7 and the rule goes from 7 to 8, the blast carries 7 and the boomerangs carry
        // 8.
        _explosionHitInfo = new HitInfo(hit.MatchDate, _baseExplosionSettings.ExplosionHitReason, ParentSlot, ignoreLastMatchDate: true);
        SessionInfoModule.CurrentSessionInfo?.rule?.IncreaseMatchDate();
    }

    /// <summary>The explosion around the boomerang shows its end and tells of it.</summary>
    protected override IEffect? PlayDestroyEffect() => _baseExploder is null ? base.PlayDestroyEffect() : null;

    protected override void OnKill()
    {
        base.OnKill();
        // Done here as well as on the way through Destroying, so a boomerang killed without being
        // destroyed leaves neither a lock nor a handler behind.
        _comeBackLocker.RemoveLocker(this);
        Match3SceneSubmodule.OnPrepareBombMix -= OnPrepareBombMix;
        // Shows the object that Mixing hid, so the next life starts with a visible figure.
        Figure.End();
    }

    /// <summary>
    /// Boomerangs on the field hear of mixes between other chips too, hence the comparison. Once
    /// set, the mark stays: a later mix of two other chips doesn't clear it, only Initialize does.
    /// </summary>
    private void OnPrepareBombMix(BaseChip firstChip, BaseChip secondChip, BaseChipMix mix) =>
        _isInMix |= firstChip == this || secondChip == this;
}
