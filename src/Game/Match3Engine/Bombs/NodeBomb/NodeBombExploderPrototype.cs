/*
 * Concrete colour bomb strike, driven through the base contract: Init first, then Explode. Its
 * authored delays pace the stages, its gradients tint the strikes, and its sounds come in plain
 * and mega pairs. Hits, impulses, scattering and the comeback lock are the business of injected
 * helpers, which must be in place before the strike starts.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Strikes, charges and hits the targets colour by colour, or turns them into the partner's bonus.</summary>
public class NodeBombExploderPrototype : NodeBombExploder
{
    [Inject] private Match3Field _match3Field = null!;
    [Inject] private ColorChipHitterWithSlotDetach _colorChipHitterWithSlotDetach = null!;
    [Inject] private ExplosionImpulseDistributor _explosionImpulseDistributor = null!;
    [Inject] private ChipsScatterer _chipsScatterer = null!;
    [Inject] private IComeBackLocker _comeBackLocker = null!;
    /// <summary>
    /// Authored delays replace these initial values; those that start at 0 add no wait until they
    /// are set.
    /// </summary>
    [Authored] private float _destroyingChipDelay = 0.1f;
    [Authored] private float _waitTargetsDuration = 0;
    [Authored] private float _secondColorActivationDelay = 0;
    /// <summary>
    /// A list, not a dictionary, so nothing in its type stops two entries from naming the same
    /// colour.
    /// </summary>
    [Authored] private List<GradientByColor> _rayTrailGradientsByColorData = [];
    /// <summary>
    /// May be null, as may the gradient inside each colour entry.
    /// </summary>
    [Authored] private Gradient? _defaultRayTrailGradient = null;
    [Authored] private float _targetSlotsHitsDelay = 0;
    [Authored] private float _spawnBonusInExploadedSlotDuration = 0.3f;
    /// <summary>
    /// Each sound is optional and starts as null.
    /// </summary>
    [Authored] private ISoundData? _chargeChipsSound = null;
    [Authored] private ISoundData? _megaChargeChipsSound = null;
    [Authored] private ISoundData? _startSound = null;
    [Authored] private ISoundData? _megaStartSound = null;
    [Authored] private ISoundData? _strikeEffectSound = null;
    [Authored] private ISoundData? _megaStrikeEffectSound = null;
    [Authored] private ISoundData? _colorChipsDestroySound = null;
    [Authored] private ISoundData? _colorChipsMegaDestroySound = null;
    [Authored] private ISoundData? _secondActivationSound = null;

    public override BaseChip? SecondChipOriginal => throw new NotImplementedException();

    /// <summary>
    /// Three neighbouring parameters share the type IEffect?, so swapping the chip, bonus and
    /// destroying effects at a call still compiles. Keep the order in step with the base
    /// declaration.
    /// </summary>
    public override void Init(
        Slot explodedSlot, BaseChip? secondChip, LocalMixingConfig mixingConfig, StrikeEffect? strikeEffect,
        IEffect? chargeChipEffect, IEffect? chargeBonusEffect, IEffect? chipDestroyingEffect, ExplosionSettings explosionSettings,
        HitInfo hit, bool isSlotFallingDisabledDuringMixing, NodeBombActivationEffect? activationEffect, NodeBomb activatedBomb,
        bool needInvokeInitializeExploder) => throw new NotImplementedException();

    public override void Explode() => throw new NotImplementedException();

    public override bool HasTargetsOnTapActivation() => throw new NotImplementedException();

    /// <summary>
    /// A ValueTask may be awaited only once, so a caller must not keep it for a second await.
    /// </summary>
    protected override ValueTask ExplodeAsync(CancellationToken cancellation) => throw new NotImplementedException();

    protected override void OnWake() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();

    /// <summary>The trail of strikes at one colour.</summary>
    public record struct GradientByColor(ItemColor Color, Gradient? Gradient);
}
