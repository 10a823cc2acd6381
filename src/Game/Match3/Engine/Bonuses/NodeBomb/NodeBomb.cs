/*
 * Makes a chip into a bomb that strikes many slots through an exploder emitted for the purpose.
 * Two ways lead to Mixing: Destroying starts it with no partner when the bomb goes off alone, and
 * a mix calls it with the other chip. _isInMix keeps these apart, so that a bomb fired by its mix
 * does not fire again when it is destroyed. The bomb supplies slot, configuration, effects and
 * hit; the explosion itself runs on in the exploder.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Strikes many slots at once, each by a flight of its own: the colour bomb.</summary>
public class NodeBomb : BaseChip, IBomb, IMixable, ICarpetFillableContent
{
    /// <summary>For going off alone.</summary>
    [Authored] private LocalMixingConfig _selfHitBehaviour = new();

    /// <summary>For a mix with another chip.</summary>
    [Authored] private LocalMixingConfig _simpleChipHitBehaviour = new();

    [Authored] protected StrikeEffect? _strikeEffect = null;
    [Authored] protected IEffect? _chargeChipEffect = null;
    [Authored] protected IEffect? _chargeBonusEffect = null;
    [Authored] protected IEffect? _chipDestroyingEffect = null;
    [Authored] protected SceneObject? _graphicsContainer = null;
    [Authored] private int _mixingPriority = 0;
    [Authored] private int _destroyReward = 0;
    [Authored] protected HitReason _explosionType = default;
    [Authored] protected NodeBombExploder _exploder = null!;
    [Authored] protected ExplosionSettings _explosionSettings = new();
    [Authored] protected bool _isSlotFallingDisabledDuringMixing = true;
    [Authored] private bool _isKilledInMix = false;
    [Authored] private float _lastBlowDelay = 0;

    /// <summary>The mix fires the bomb, not its end.</summary>
    private bool _isInMix;

    public LocalMixingConfig SelfHitBehaviour => _selfHitBehaviour;

    public LocalMixingConfig SimpleChipHitBehaviour => _simpleChipHitBehaviour;

    public bool IsExplodedOnSwap => false;

    public bool IsExplodedOnTapBonusActivation { get; set; }

    public bool IsKilledInMix => _isKilledInMix;

    public int MixingPriority => _mixingPriority;

    public int DestroyReward => _destroyReward;

    public bool CanFillSlotWithCarpet => true;

    public virtual bool IsMarkedForDestroy { get; set; }

    public override void Initialize()
    {
        base.Initialize();
        SetActiveGraphicContainerIfExists(true);
        _isInMix = false;
        IsExplodedOnTapBonusActivation = true;
        // Destroying or OnKill takes this off again, whichever comes first.
        Match3SceneSubmodule.OnPrepareBombMix += OnPrepareBombMix;
    }

    public virtual IEnumerator Destroying()
    {
        Match3SceneSubmodule.OnPrepareBombMix -= OnPrepareBombMix;
        if (!_isInMix)
            StartRoutine(Mixing(null));
        // Waits for what the destroying clip has left after _lastBlowDelay: a clip of 1 second and
        // a delay of 0.3 give 0.7 seconds, and a result of zero or less gives no wait.
        if (Animator is ContentAnimator animator && animator.GetClipDuration(ContentAnimator.DESTROYING) - _lastBlowDelay is > 0 and var rest)
            yield return new WaitForSecondsStable(rest);
    }

    /// <summary>
    /// As an iterator it does nothing until it is first stepped, so a mix can fetch the routine in
    /// Prepare and fire the bomb later. It ends in that same step, while the exploder goes on by
    /// itself.
    /// </summary>
    public IEnumerator Mixing(BaseChip? secondChip)
    {
        SoundModule.PlaySound(_destroyingSound);
        PrepareExploder(secondChip, needInvokeInitializeExploder: true).Explode();
        SetActiveGraphicContainerIfExists(false);
        yield break;
    }

    /// <summary>
    /// Emits an exploder just to ask it, without announcing its start, and kills it again.
    /// </summary>
    public bool HasTargets()
    {
        var exploder = PrepareExploder(null, needInvokeInitializeExploder: false);
        var hasTargets = exploder.HasTargetsOnTapActivation();
        exploder.Kill();
        return hasTargets;
    }

    protected override void OnKill()
    {
        // Covers a bomb killed without Destroying; taking off a handler that is already gone does
        // nothing.
        Match3SceneSubmodule.OnPrepareBombMix -= OnPrepareBombMix;
        base.OnKill();
    }

    protected virtual LocalMixingConfig GetLocalMixingConfig(BaseChip? secondChip) =>
        secondChip is null ? _selfHitBehaviour : _simpleChipHitBehaviour;

    protected NodeBombExploder PrepareExploder(BaseChip? secondChip, bool needInvokeInitializeExploder)
    {
        var exploder = Content.Emit(_exploder);
        exploder.Init(
            ParentSlot!, secondChip, GetLocalMixingConfig(secondChip), _strikeEffect, _chargeChipEffect, _chargeBonusEffect, _chipDestroyingEffect,
            _explosionSettings, CreateNodeBombHitInfo(), _isSlotFallingDisabledDuringMixing, DestroyingEffect as NodeBombActivationEffect, this,
            needInvokeInitializeExploder);
        return exploder;
    }

    /// <summary>
    /// Without a session or a rule the hit carries match date 0.
    /// </summary>
    protected HitInfo CreateNodeBombHitInfo() =>
        new(SessionInfoModule.CurrentSessionInfo?.rule?.MatchDate ?? 0, _explosionType, ParentSlot);

    protected void SetActiveGraphicContainerIfExists(bool isActive) => _graphicsContainer?.SetActive(isActive);

    /// <summary>
    /// The event also tells of mixes between other chips, so the bomb looks for itself among the
    /// two. Once set, the flag stays until Initialize.
    /// </summary>
    private void OnPrepareBombMix(BaseChip firstChip, BaseChip secondChip, BaseChipMix mix) => _isInMix |= firstChip == this || secondChip == this;
}
