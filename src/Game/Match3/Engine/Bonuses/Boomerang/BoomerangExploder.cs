/*
 * Carries out one boomerang explosion from the launch to the last hit. Init stores the settings
 * and starts watching the field, and has to come before Explode, which needs its cancellation
 * source. Explode then picks targets, launches a strike for each and waits until none is in
 * flight; a strike that arrives hits its slot or sets off the partner bomb there. The exploder
 * kills itself at the end, also after an error, and OnKill gives back the lockers, subscriptions
 * and flight counts.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Sends boomerangs to their targets, and to others when something changes on the way.</summary>
public sealed partial class BoomerangExploder : ILiveContent, IExploder
{
    [Inject] private Slots _slots = null!;
    [Inject] private ExplosionImpulseDistributor _explosionImpulseDistributor = null!;
    [Inject] private BoomerangsTargets _boomerangsTargets = null!;
    [Inject] private BoomerangCalculator _boomerangCalculator = null!;
    [Inject] private BoomerangPointTargetProvider _boomerangPointTargetProvider = null!;
    [Inject] private List<BoomerangChipWithPatternTargetProvider> _allBoomerangChipWithPatternTargetProviders = [];
    [Inject] private IComeBackLocker _comeBackLocker = null!;
    [Inject] private IEnergyFieldsSystem _energyFieldsSystem = null!;
    /// <summary>
    /// An entry stands for one boomerang counted as flying in _boomerangsTargets, so adding one
    /// goes with +1 and removing one with -1.
    /// </summary>
    private readonly Dictionary<StrikeEffect, LaunchedStrikeEffectData> _launchedStrikeEffectsData = [];
    private Slot _explodedSlot = null!;
    private LocalMixingConfig _mixingConfig = null!;
    private StrikeEffect? _strikeEffect;
    private IEffect? _onReachEffect;
    private ExplosionSettings _explosionSettings = null!;
    private HitInfo _hit;
    private bool _isSlotFallingDisabledDuringMixing;
    private bool _isSecondChipBomb;
    private CancellationTokenSource? _cts;

    public BaseChip? SecondChip { get; set; }

    /// <summary>The template of the partner in a mix.</summary>
    public BaseChip? SecondChipOriginal { get; set; }

    public IExploder? ParentExploder { get; set; }

    public MatchThreeSettings M3Settings => Match3SceneSubmodule.M3Settings;

    public void Init(
        Slot explodedSlot, BaseChip? secondChip, LocalMixingConfig mixingConfig, StrikeEffect? strikeEffect, IEffect? onReachEffect,
        ExplosionSettings explosionSettings, HitInfo hit, bool isSlotFallingDisabledDuringMixing,
        OverrideBoomerangMixEffectsData? overrideBoomerangMixEffectsData)
    {
        _explodedSlot = explodedSlot;
        SecondChip = secondChip;
        SecondChipOriginal = secondChip?.Original?.GetComponent<BaseChip>();
        _mixingConfig = mixingConfig;
        _strikeEffect = overrideBoomerangMixEffectsData?.StrikeEffect ?? strikeEffect;
        _onReachEffect = overrideBoomerangMixEffectsData?.OnReachEffect ?? onReachEffect;
        _explosionSettings = explosionSettings;
        _isSlotFallingDisabledDuringMixing = isSlotFallingDisabledDuringMixing;
        ParentExploder = hit.Exploder;
        // Hits from here on name this exploder as their source, while ParentExploder keeps the one
        // that set it off.
        _hit = hit with { Exploder = this };
        _cts = new CancellationTokenSource();
        WatchField();
        Match3SceneSubmodule.InvokeInitializeExploder(this, explodedSlot);
    }

    public void Explode() => ExplodeOrEnd(_cts!.Token).Forget();

    /// <summary>Gives back whatever the explosion holds, however far it came.</summary>
    protected override void OnKill()
    {
        base.OnKill();
        // Ends a wait in ExplodeAsync. The filter in ExplodeOrEnd lets the resulting exception go
        // by, so a cancelled run neither logs nor kills again.
        _cts?.Cancel();
        // Strikes still listed have not arrived; without this their counts would go on influencing
        // the choices of other boomerangs.
        foreach (var (strike, data) in _launchedStrikeEffectsData)
        {
            strike.OnReach -= OnStrikeEffectReach;
            AddCountBoomerangsFlyingToTarget(data.Target, -1);
        }
        _launchedStrikeEffectsData.Clear();
        StopWatchingField();
        _explodedSlot.OrNone()?.RemoveFallingInSlotLocker(this);
        _comeBackLocker.RemoveLocker(this);
        Match3SceneSubmodule.InvokeExploderKill(this);
    }

    private async ValueTask ExplodeOrEnd(CancellationToken cancellation)
    {
        try
        {
            await ExplodeAsync(cancellation);
            Kill();
        }
        catch (Exception exception) when (!cancellation.IsCancellationRequested)
        {
            Log.Exception(exception);
            Kill();
        }
    }

    private async ValueTask ExplodeAsync(CancellationToken cancellation)
    {
        _comeBackLocker.AddLocker(this);
        // A partner equal to the exploded chip is no second bomb: the strikes then hit plainly
        // instead of setting a pattern off. Settled here because Strike reads it on arrival.
        _isSecondChipBomb = SecondChip is IBomb && !SecondChip.EqualContent(_explodedSlot.Chip);
        List<BoomerangTargetData> targets = [.. GetTargets(_explodedSlot.Chip)];
        var targetSlots = targets.ConvertAll(target => target.TargetSlot);
        Match3SceneSubmodule.InvokeBombCollectedExplodeInfo(_explodedSlot, _slots.CollectDestroyChipsInfo(targetSlots, _explodedSlot));
        if (_strikeEffect is not { } strikeTemplate)
        {
            Log.Exception(new InvalidOperationException($"#BoomerangExploder# [{SceneObject.Name}] StrikeEffect isn't assigned'"));
            // Without an effect there is no flight, so the targets are hit at once and the run
            // ends.
            targetSlots.ForEach(slot => slot.TryHit(_hit));
            return;
        }
        // Stays locked until OnKill, which covers the flight and the second stage.
        if (_isSlotFallingDisabledDuringMixing)
            _explodedSlot.AddFallingInSlotLocker(this);
        if (targets.Count > 0)
        {
            Launch(strikeTemplate, targets);
            await Wait.While(IsAnyStrikeInFlight, cancellation);
            Match3SceneSubmodule.InvokeBoomerangExplode(this);
        }
        if (M3Settings.HitSecondStageDuration > 0)
            await Wait.Seconds(M3Settings.HitSecondStageDuration, cancellation: cancellation);
    }

    /// <summary>A strike that ended without arriving is not waited for.</summary>
    private bool IsAnyStrikeInFlight()
    {
        // Such strikes keep their entry, and OnKill later takes back their count.
        foreach (var strike in _launchedStrikeEffectsData.Keys)
            if (strike is { IsDestroyed: false, IsKillInitedOnce: false })
                return true;
        return false;
    }

    private List<BoomerangTargetData> GetTargets(BaseChip? firstChip)
    {
        var start = _explodedSlot.position;
        List<Int2> ownBlowPoints = firstChip is IBlowPatternProvider provider ? [.. provider.BlowPattern.GetPoints(_slots, start)] : [];
        // A partner with a pattern gets one target, chosen for the whole area it blows. In other
        // cases single slots are weighed, or the level's tutorial positions are used instead.
        if (SecondChip is ChipWithPattern chipWithPattern && GetPatternTargetProvider() is { } patternTargetProvider)
        {
            patternTargetProvider.RecalculateMatrices();
            return patternTargetProvider.GetTarget(start, ownBlowPoints, chipWithPattern.BlowPattern, GetInvalidTargetSlots()) is { } target
                ? [target]
                : [];
        }
        var count = (_mixingConfig as PointMultitargetMixingConfig)?.TargetsCount ?? 1;
        return SessionInfoModule.CurrentSessionInfo?.rule?.BoomerangTutorialTargets is { Count: > 0 } tutorialTargets
            ? GetTutorialTargets(tutorialTargets, count)
            : _boomerangPointTargetProvider.GetMaxWeightTargets(start, ownBlowPoints, count, GetInvalidTargetSlots(), needRecalculateMatrices: true);
    }

    /// <summary>
    /// Types are compared exactly, so a provider derived from the configured type is not found.
    /// Null makes GetTargets fall back to point targets.
    /// </summary>
    private BoomerangChipWithPatternTargetProvider? GetPatternTargetProvider() => _mixingConfig is BoomerangBonusMixingConfig config
        ? _allBoomerangChipWithPatternTargetProviders.Find(provider => provider.GetType() == config.GetTargetProviderType)
        : null;

    private List<Int2> GetInvalidTargetSlots() => [.. _slots.All.Where(IsInvalidTarget).Select(slot => slot.position)];

    /// <summary>
    /// A slot in the middle of a swap stays allowed if it holds the partner chip, and one under a
    /// hidden area if it is on an energy field's boundary. Any other condition that holds still
    /// rules it out.
    /// </summary>
    private bool IsInvalidTarget(Slot slot) =>
        slot.IsSwapping && slot.Chip != SecondChip
        || slot.HasAnyDestroyableContent && slot.IsAllNotNullDestroyableContentMarkedForDestroy
        || slot.IsUnderHiddenArea && !_energyFieldsSystem.IsBoundarySlot(slot.X, slot.Y)
        || slot.IsUnderDestroyingLouvers
        || slot.IsIgnoreHits;

    private List<BoomerangTargetData> GetTutorialTargets(List<Int2> positions, int count)
    {
        // FindAll gives a new list, so the shuffle does not reorder the level's own positions. Of
        // five positions with four slots and a count of 3, a random three of the four are taken.
        var existing = positions.FindAll(_slots.HasSlot);
        Randomness.Game.Shuffle(existing);
        return [.. existing.Take(count).Select(position => new BoomerangTargetData(_slots[position]!, null, false, []))];
    }

    private void Launch(StrikeEffect template, List<BoomerangTargetData> targets)
    {
        // Drawn once per launch, so the strikes share one random base angle.
        var commonAngle = (template as SectorOffsetNodeEffect)?.CommonSectorAngleOffset.Lerp(Randomness.Game.NextFloat()) ?? 0;
        for (var i = 0; i < targets.Count; i++)
        {
            var strike = Content.Emit(template);
            strike.Transform.Position = _explodedSlot.Transform.Position with { Z = template.Transform.Position.Z };
            // Sources are numbered from 1, so three boomerangs carry 1, 2 and 3; retargeting
            // passes the same hit on and keeps the number.
            SetupStrikeEffect(strike, targets[i], _hit with { DamageSourceId = i + 1 });
            if (strike is SectorOffsetNodeEffect sectorStrike && targets.Count > 1)
                sectorStrike.SetOffsetAngleByEffectPartNumber(i + 1, targets.Count, commonAngle);
            strike.Play();
        }
    }

    private void SetupStrikeEffect(StrikeEffect strike, BoomerangTargetData target, HitInfo hit)
    {
        // The strike follows the content itself unless it is sized in grid cells; then, or when
        // the content is gone, it flies to the slot.
        var followed = target.IsTargetSlotContent && target.TargetContent is not IItemGridSize ? target.TargetContent.OrNone() : null;
        strike.SetTarget((followed as ILiveContent ?? target.TargetSlot).Transform);
        // On a retarget this replaces the old entry, which also drops its IsRetargetNeeded mark.
        _launchedStrikeEffectsData[strike] = new LaunchedStrikeEffectData(target, hit);
        AddCountBoomerangsFlyingToTarget(target, 1);
        // Unsubscribing first keeps a retargeted strike from reporting its arrival twice.
        strike.OnReach -= OnStrikeEffectReach;
        strike.OnReach += OnStrikeEffectReach;
    }

    /// <summary>Others then choose their targets as if these boomerangs had struck already.</summary>
    private void AddCountBoomerangsFlyingToTarget(BoomerangTargetData target, int value)
    {
        if (target.IsTargetSlotContent)
        {
            _boomerangsTargets.AddFlyingBoomerangsCountToTarget(target.TargetContent, value);
            return;
        }
        var (x, y) = (target.TargetSlot.X, target.TargetSlot.Y);
        _boomerangsTargets.AddFlyingBoomerangsCountToSlot(target.TargetSlot, value);
        // A slot on an energy field's boundary that is down to the last hit also counts for the
        // field as a whole.
        if (_energyFieldsSystem.TryGetEnergyFieldKeyForBoundarySlot(x, y, out var energyField)
            && _energyFieldsSystem.IsEnergyFieldClusterLastHitForBoundarySlot(x, y))
            _boomerangsTargets.AddFlyingBoomerangsCountToEnergyField(energyField, value);
    }

    private void OnStrikeEffectReach(StrikeEffect strike)
    {
        strike.OnReach -= OnStrikeEffectReach;
        if (!_launchedStrikeEffectsData.TryGetValue(strike, out var data))
            return;
        // Entry and count go even if the hit throws, so the target is not left waiting for a
        // boomerang that has landed.
        try
        {
            if (!strike.Target.Exists() || data.Target.GetResultTargetSlot() is not { } killer)
                Log.Exception(new InvalidOperationException("Boomerang target is null!"));
            else
                Strike(strike, killer, data.HitInfo);
        }
        finally
        {
            _launchedStrikeEffectsData.Remove(strike);
            AddCountBoomerangsFlyingToTarget(data.Target, -1);
        }
    }

    private void Strike(StrikeEffect strike, Slot killer, HitInfo hit)
    {
        if (Content.EmitEffectAndPlay(_onReachEffect, killer.Transform, strike.Target!.Position) is { } effect && strike.Icon is { } icon)
            effect.Transform.LocalRotation = icon.LocalRotation;
        _explosionImpulseDistributor.AddImpulseToNearChipsByExplosionSettings(killer.position, _explosionSettings);
        if (!_isSecondChipBomb || SecondChip is not BombWithPattern bomb)
        {
            killer.TryHit(hit);
            return;
        }
        Match3SceneSubmodule.InvokeInitializeExternalExploder(_explodedSlot, killer);
        // A hit whose reason ranks above Matching moves the date on by one, for example from 7 to
        // 8; other hits keep 7.
        var matchDate = _hit.Reason > HitReason.Matching ? _hit.MatchDate + 1 : _hit.MatchDate;
        bomb.TryInitExploder(
            killer, _hit, new HitInfo(matchDate, bomb.ExplosionSettings.ExplosionHitReason, killer, ignoreLastMatchDate: true));
    }

    /// <summary>A boomerang in flight.</summary>
    private sealed record LaunchedStrikeEffectData(BoomerangTargetData Target, HitInfo HitInfo)
    {
        /// <summary>
        /// Set by Lose and OnHiddenAreaDestroyed; it makes RetargetLaunchedBoomerang accept a
        /// candidate without weighing it.
        /// </summary>
        public bool IsRetargetNeeded { get; set; }
    }
}
