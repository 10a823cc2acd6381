using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.BlowWaves;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>
/// Spreads water: a match that touches it floods its other slots, and an explosion that begins in it, or runs over it, all that it reaches
/// from there on. A slot first becomes wet, and is flooded by the next hit that comes down to its floor.
/// </summary>
public sealed class WaterSystem(
    BaseMatch3SceneSubmodule match3Scene,
    Match3Field match3Field,
    Slots slots,
    IMatch3ResourcesProvider match3ResourcesProvider,
    HitsToFloorContentConductorsDeterminer hitsToFloorContentConductorsDeterminer,
    ClustersSystem clustersSystem,
    IAssets assets) : IInitializable, IDisposable
{
    /// <summary>The wet slots, each with the one its water came from. Those that the level began with have none.</summary>
    private readonly Dictionary<Slot, Slot?> _touchedSlots = [];

    private readonly HashSet<Slot> _waterSlots = [];
    private readonly Dictionary<Slot, List<BlowWave>> _blowWaves = [];

    /// <summary>Blast waves from where they first met water.</summary>
    private readonly List<BlowWave> _waterWaves = [];

    private readonly HashSet<IExploder> _waterExploders = [];
    private UskoWater? _template;
    private bool _isInitialized;

    private UskoWater Template => _template ??= assets.GetAsset(match3ResourcesProvider.WaterReference)?.GetComponent<UskoWater>()
        ?? throw new InvalidOperationException("The game has no water");

    public void Initialize()
    {
        match3Scene.OnLevelCreate += BeginLevel;
        match3Scene.OnRemoveField += Forget;
        match3Scene.OnBeforeExplodeSolution += OnBeforeExplodeSolution;
        match3Scene.OnBeforeExplodeBombOnSwap += OnBeforeExplodeBombOnSwap;
        match3Scene.OnInitializeExternalExploder += OnInitializeExternalExploder;
        match3Scene.OnInitializeExploder += OnInitializeExploder;
        match3Scene.OnExploderKill += OnExploderKill;
        match3Scene.OnStartBlowWave += OnStartBlowWave;
        match3Scene.OnStopBlowWave += OnStopBlowWave;
        match3Scene.OnSlotBeforeHit += OnSlotBeforeHit;
        match3Scene.OnNodeBombStartChargingSlot += OnNodeBombStartChargingSlot;
    }

    public void Dispose()
    {
        match3Scene.OnLevelCreate -= BeginLevel;
        match3Scene.OnRemoveField -= Forget;
        match3Scene.OnBeforeExplodeSolution -= OnBeforeExplodeSolution;
        match3Scene.OnBeforeExplodeBombOnSwap -= OnBeforeExplodeBombOnSwap;
        match3Scene.OnInitializeExternalExploder -= OnInitializeExternalExploder;
        match3Scene.OnInitializeExploder -= OnInitializeExploder;
        match3Scene.OnExploderKill -= OnExploderKill;
        match3Scene.OnStartBlowWave -= OnStartBlowWave;
        match3Scene.OnStopBlowWave -= OnStopBlowWave;
        match3Scene.OnSlotBeforeHit -= OnSlotBeforeHit;
        match3Scene.OnNodeBombStartChargingSlot -= OnNodeBombStartChargingSlot;
        Forget();
    }

    /// <summary>For water that came to its slot by itself.</summary>
    public void SpreadWaterForce(Slot slot)
    {
        if (!_isInitialized)
            BeginLevel();
        _waterSlots.Add(slot);
        _touchedSlots[slot] = slot;
    }

    /// <summary>Answers whether there is new water.</summary>
    public bool TrySpreadWater(Slot? from, Slot to, bool withEffect)
    {
        _waterSlots.Add(to);
        _touchedSlots.TryAdd(to, from);
        if (HasWater(to))
            return false;
        var water = match3Field.Add(Template, to, ItemColor.Unknown);
        if (withEffect)
            water.CreateView(from ?? _touchedSlots[to]);
        else
            water.CreateViewNow();
        return true;
    }

    private static bool HasWater(Slot slot) => slot.FindModifier<UskoWater>() is not null;

    /// <summary>Whether a match can take water along from here.</summary>
    private bool IsOpenWater(Slot? slot) =>
        slot is { IsImaginary: false, IsUnderHiddenArea: false, IsUnderDestroyingLouvers: false, OverBlockContent: null, BlockLife: 0 }
        && _touchedSlots.ContainsKey(slot);

    private void BeginLevel()
    {
        Forget();
        _isInitialized = true;
        foreach (var slot in slots.All)
        {
            if (slot.IsImaginary || slot.FindModifier<UskoWater>() is not { } water)
                continue;
            _waterSlots.Add(slot);
            _touchedSlots.Add(slot, null);
            water.CreateView(killer: null);
        }
    }

    private void Forget()
    {
        _touchedSlots.Clear();
        _waterSlots.Clear();
        _blowWaves.Clear();
        _waterWaves.Clear();
        _waterExploders.Clear();
        _isInitialized = false;
    }

    private void OnBeforeExplodeSolution(Solution solution)
    {
        var matched = solution.Contents.Select(content => content.ParentSlot).OfType<Slot>().ToList();
        if (matched.Find(IsOpenWater) is not { } source)
            return;
        foreach (var slot in matched)
            if (CanWaterEnter(slot, exploder: null))
                _touchedSlots[slot] = source;
    }

    private void OnBeforeExplodeBombOnSwap(Slot first, Slot second)
    {
        Carry(first, second);
        Carry(second, first);

        void Carry(Slot from, Slot to)
        {
            if (_waterSlots.Contains(from) && !_waterSlots.Contains(to)
                && to.GetCurrentContentForHit(isAfterReservedDamage: false, isAfterBoomerangsStrikes: false) is IBomb)
                _touchedSlots[to] = from;
        }
    }

    private void OnInitializeExternalExploder(Slot initializer, Slot exploderSlot)
    {
        if (_touchedSlots.ContainsKey(initializer))
            _touchedSlots[exploderSlot] = initializer;
    }

    private void OnInitializeExploder(IExploder exploder, Slot slot)
    {
        var isParentWet = exploder.ParentExploder is { } parent && _waterExploders.Contains(parent);
        if (_touchedSlots.ContainsKey(slot) && (isParentWet || CanWaterEnter(slot, exploder)))
            _waterExploders.Add(exploder);
        else
            _waterExploders.Remove(exploder);
    }

    private void OnExploderKill(IExploder exploder) => _waterExploders.Remove(exploder);

    private void OnStartBlowWave(BlowWave wave)
    {
        if (wave.Initializer is not { } start)
            return;
        if (!_blowWaves.TryGetValue(start, out var waves))
            _blowWaves.Add(start, waves = []);
        waves.Add(wave);
    }

    private void OnStopBlowWave(BlowWave wave)
    {
        if (wave.Initializer is not { } start)
            return;
        if (_blowWaves.TryGetValue(start, out var waves) && waves.Remove(wave) && waves.Count == 0)
            _blowWaves.Remove(start);
        _waterWaves.RemoveAll(water => water.Initializer == start && water.Direction == wave.Direction);
    }

    private void OnSlotBeforeHit(Slot victim, HitInfo hit)
    {
        if (!IsHitFelt(victim, hit) || !CanWaterEnter(victim, hit.Exploder))
            return;
        var isWet = _touchedSlots.ContainsKey(victim);
        if (isWet && hit.Killer is { } start && _blowWaves.TryGetValue(start, out var waves))
            foreach (var wave in waves)
                if (wave.IsOnWave(victim) && !_waterWaves.Exists(water => water.Initializer == start && water.Direction == wave.Direction && water.IsOnWave(victim)))
                    _waterWaves.Add(new BlowWave(start, victim.position, wave.Direction));
        if (!_waterSlots.Contains(victim) && (isWet || IsBroughtByHit(victim, hit)))
            TrySpreadWater(hit.Killer, victim, withEffect: true);
    }

    private void OnNodeBombStartChargingSlot(NodeBombExploder exploder, Slot slot)
    {
        if (_waterExploders.Contains(exploder) && slot.BlockLife == 0 && CanWaterEnter(slot, exploder))
            TrySpreadWater(exploder.ExplodedSlot, slot, withEffect: true);
    }

    /// <summary>What takes the hit for itself keeps the floor dry.</summary>
    private bool IsHitFelt(Slot victim, HitInfo hit)
    {
        if (victim.IsImaginary || (hit.Reason & HitReason.Replacement) != 0)
            return false;
        if (victim.Block is { } block && !block.IsHitValid(hit, victim))
            return false;
        if (victim.Chip is { } chip && !hitsToFloorContentConductorsDeterminer.IsContentHitsToFloorConductor(chip) && !chip.IsHitValid(hit, victim))
            return false;
        return !clustersSystem.TryGetCluster(victim.Block, out var cluster) || cluster.IsConductHitToFloor(hit);
    }

    private bool IsBroughtByHit(Slot victim, HitInfo hit)
    {
        if (hit.Exploder is { } exploder && _waterExploders.Contains(exploder))
            return true;
        if (hit.Killer is not { } start)
            return false;
        return _waterWaves.Exists(wave => wave.Initializer == start && wave.IsOnWave(victim))
            || (hit.Exploder is null && _touchedSlots.GetValueOrDefault(start) is not null);
    }

    /// <summary>An empty floor takes water in, and so does one whose chip lets hits through or is about to go.</summary>
    private bool CanWaterEnter(Slot slot, IExploder? exploder)
    {
        if (slot.IsUnderHiddenArea || slot.IsUnderDestroyingLouvers || slot.OverBlockLife > 0)
            return false;
        if (exploder is BlasterExploder && (slot.OverBlockContent ?? slot.Block) is not null)
            return false;
        return slot.GetCurrentContentForHit(isAfterReservedDamage: false, isAfterBoomerangsStrikes: false) switch
        {
            null => true,
            BaseChip chip => chip.ContentLife == 0 || slot.ReservedDamage >= slot.TotalContentLife
                || hitsToFloorContentConductorsDeterminer.IsContentHitsToFloorConductor(chip),
            _ => false,
        };
    }
}
