/*
 * Drives the flight of boomerangs, alone or mixed with a second chip. Init supplies the slot,
 * partner, effects and hit, and has to precede Explode. Targets come from the point provider or,
 * for a carried bonus, from the pattern providers, which in turn rely on the calculator's weights.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Sends boomerangs to their targets, and to others when something changes on the way.</summary>
public sealed class BoomerangExploder : ILiveContent, IExploder
{
    [Inject] private Slots _slots = null!;
    [Inject] private ExplosionImpulseDistributor _explosionImpulseDistributor = null!;
    [Inject] private BoomerangsTargets _boomerangsTargets = null!;
    [Inject] private BoomerangCalculator _boomerangCalculator = null!;
    [Inject] private BoomerangPointTargetProvider _boomerangPointTargetProvider = null!;
    /// <summary>
    /// Typed by the abstract base, so a new kind of carried bonus can join with its own provider,
    /// as the horizontal rocket does.
    /// </summary>
    [Inject] private List<BoomerangChipWithPatternTargetProvider> _allBoomerangChipWithPatternTargetProviders = [];
    [Inject] private IComeBackLocker _comeBackLocker = null!;
    [Inject] private IEnergyFieldsSystem _energyFieldsSystem = null!;

    public BaseChip? SecondChip { get; set; }

    /// <summary>The template of the partner in a mix.</summary>
    public BaseChip? SecondChipOriginal { get; set; }

    /// <summary>
    /// Can be set from outside, unlike the parent in BasePatternBombExploder, which that class sets
    /// itself.
    /// </summary>
    public IExploder? ParentExploder { get; set; }

    /// <summary>
    /// Read anew on each access and not cached, so a change of settings takes effect at once.
    /// </summary>
    public MatchThreeSettings M3Settings => Match3SceneSubmodule.M3Settings;

    public void Init(
        Slot explodedSlot, BaseChip? secondChip, LocalMixingConfig mixingConfig, StrikeEffect strikeEffect, IEffect? onReachEffect,
        ExplosionSettings explosionSettings, HitInfo hit, bool isSlotFallingDisabledDuringMixing,
        OverrideBoomerangMixEffectsData? overrideBoomerangMixEffectsData) => throw new NotImplementedException();

    public void Explode() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
