using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>
/// Finds the matches that nobody swapped for, where something on the field changed. Each change waits a little at its slot, and
/// a later one nearby takes its place, so that chips of one colour which settle together are matched together.
/// </summary>
public sealed class AutoMatchSystem : IInitializable, IDisposable
{
    private readonly IMatch3Module _match3Module;
    private readonly BaseMatch3SceneSubmodule _match3SceneSubmodule;
    private readonly IMatch3SessionInfoModule _sessionInfoModule;
    private readonly MatchThreeSettings _settings;
    private readonly IFallingTargetSlotProvider _fallingTargetSlotProvider;
    private readonly Slots _slots;
    private readonly Match3Field _match3Field;
    private readonly Dictionary<Int2, Routine> _scanMatchRoutinesByPosition = [];
    private readonly Dictionary<Int2, Routine> _ingredientResolveRoutinesByPosition = [];
    private readonly HashSet<Slot> _colorGroup = [];

    public AutoMatchSystem(
        IMatch3Module match3Module,
        BaseMatch3SceneSubmodule match3SceneSubmodule,
        IMatch3SessionInfoModule sessionInfoModule,
        MatchThreeSettings settings,
        IFallingTargetSlotProvider fallingTargetSlotProvider,
        Slots slots,
        Match3Field match3Field)
    {
        _match3Module = match3Module;
        _match3SceneSubmodule = match3SceneSubmodule;
        _sessionInfoModule = sessionInfoModule;
        _settings = settings;
        _fallingTargetSlotProvider = fallingTargetSlotProvider;
        _slots = slots;
        _match3Field = match3Field;
    }

    public void Initialize()
    {
        _match3Module.OnSessionEnd += StopAll;
        _match3SceneSubmodule.OnSlotContentDetached += OnSlotContentDetached;
        _match3SceneSubmodule.OnChipStartLanding += OnChipStartLanding;
        _match3SceneSubmodule.OnChipBeforeChangeParentSlotByFalling += OnChipBeforeChangeParentSlotByFalling;
        _match3SceneSubmodule.OnHiddenAreaDestroyed += OnHiddenAreaDestroyed;
        _match3SceneSubmodule.OnContentOpenFromLouvers += OnContentOpenFromLouvers;
        _match3SceneSubmodule.OnSlotBeforeHit += OnSlotBeforeHit;
        _match3SceneSubmodule.OnChipScattered += OnChipScattered;
        _match3SceneSubmodule.OnSwapByMechanic += OnSwapByMechanic;
    }

    public void Dispose()
    {
        StopAll();
        _match3Module.OnSessionEnd -= StopAll;
        _match3SceneSubmodule.OnSlotContentDetached -= OnSlotContentDetached;
        _match3SceneSubmodule.OnChipStartLanding -= OnChipStartLanding;
        _match3SceneSubmodule.OnChipBeforeChangeParentSlotByFalling -= OnChipBeforeChangeParentSlotByFalling;
        _match3SceneSubmodule.OnHiddenAreaDestroyed -= OnHiddenAreaDestroyed;
        _match3SceneSubmodule.OnContentOpenFromLouvers -= OnContentOpenFromLouvers;
        _match3SceneSubmodule.OnSlotBeforeHit -= OnSlotBeforeHit;
        _match3SceneSubmodule.OnChipScattered -= OnChipScattered;
        _match3SceneSubmodule.OnSwapByMechanic -= OnSwapByMechanic;
    }

    private static bool CanMatch(BaseChip chip) => IsMatchable(chip) && chip.ParentSlot.OrNone()?.HasMatchBlockers() == false;

    private static bool IsMatchable(BaseChip? chip) => chip is { IsMatchable: true } or IColoredMatchable;

    private void RestartScan(Slot? slot) =>
        Restart(_scanMatchRoutinesByPosition, slot, (rule, settled) => rule.ScanAndMatchColorChipsSolutions(settled));

    private void RestartIngredientResolve(Slot? slot) =>
        Restart(_ingredientResolveRoutinesByPosition, slot, (rule, settled) => rule.ResolveIngredient(settled));

    private void Restart(Dictionary<Int2, Routine> routines, Slot? slot, Action<LevelRule, Slot> act)
    {
        if (!slot.Exists())
            return;
        // The new one starts first: this may well be called from inside the old one.
        var started = Routine.Start(ActWhenSettled(slot, act));
        if (routines.TryGetValue(slot.position, out var former))
            former.Stop();
        routines[slot.position] = started;
    }

    private IEnumerator ActWhenSettled(Slot slot, Action<LevelRule, Slot> act)
    {
        yield return new WaitForSecondsStable(_settings.DelayBetweenFallingAndMatchScan);
        // A chip that falls on reports its next landing.
        if (slot.Exists()
            && _sessionInfoModule.CurrentSessionInfo?.rule.OrNone() is { } rule
            && !(slot.Chip.OrNone() is { } chip && _fallingTargetSlotProvider.CanChipFall(slot, chip.Velocity > float.Epsilon, out _)))
            act(rule, slot);
    }

    private void StopAll()
    {
        foreach (var routine in _scanMatchRoutinesByPosition.Values.Concat(_ingredientResolveRoutinesByPosition.Values))
            routine.Stop();
        _scanMatchRoutinesByPosition.Clear();
        _ingredientResolveRoutinesByPosition.Clear();
    }

    /// <summary>Stops the scans that wait at chips of the colour which are connected with the slot.</summary>
    private void StopScansAround(Slot slot, ItemColor color)
    {
        if (!ItemColorUtils.IsPhysical(color))
            return;
        _colorGroup.Clear();
        _colorGroup.Add(slot);
        Visit(slot);

        void Visit(Slot from)
        {
            foreach (var side in SideUtils.Straight)
            {
                if (from[side].OrNone() is not { } near
                    || near.Chip.OrNone() is not { IsDestroying: false }
                    || near.Color != color
                    || near.HasMatchBlockers()
                    || near.OverBlockContent.Exists()
                    || !_colorGroup.Add(near))
                    continue;
                if (_scanMatchRoutinesByPosition.Remove(near.position, out var routine))
                    routine.Stop();
                Visit(near);
            }
        }
    }

    /// <summary>Looks for matches that a colour still makes where one of its chips left.</summary>
    private void RescanAround(Slot? slot, ItemColor color)
    {
        if (!slot.Exists() || !ItemColorUtils.IsPhysical(color))
            return;
        StopScansAround(slot, color);
        foreach (var side in SideUtils.Straight)
            if (slot[side].OrNone() is { } near && near.Color == color)
                RestartScan(near);
        if (slot.Color == color)
            RestartScan(slot);
    }

    private void ScanAt(Slot slot)
    {
        StopScansAround(slot, slot.Color);
        RestartScan(slot);
    }

    private void OnSlotContentDetached(Slot slot, BaseSlotContent content)
    {
        if (!slot.Exists())
            return;
        if (content is BaseBlock or IOverBlockContent)
        {
            RestartScan(slot);
            RestartIngredientResolve(slot);
        }
        else if (content is ColorChip chip)
        {
            RescanAround(slot, chip.Color);
        }
    }

    private void OnChipStartLanding(BaseChip chip)
    {
        RestartIngredientResolve(chip.ParentSlot);
        if (CanMatch(chip))
            ScanAt(chip.ParentSlot!);
    }

    private void OnChipBeforeChangeParentSlotByFalling(BaseChip chip, Slot targetSlot)
    {
        if (CanMatch(chip))
            RescanAround(chip.ParentSlot, chip.ParentSlot!.Color);
    }

    private void OnHiddenAreaDestroyed(BaseHiddenArea area)
    {
        foreach (var position in new Area(area.LeftBottomSlotPosition, new Int2(area.SizeX, area.SizeY)).GetPoints())
        {
            RestartIngredientResolve(_slots[position]);
            RestartScan(_slots[position]);
        }
    }

    private void OnContentOpenFromLouvers(BaseSlotContent content, Slot slot)
    {
        RestartIngredientResolve(slot);
        if (content is BaseChip chip && CanMatch(chip))
            RestartScan(slot);
    }

    private void OnSlotBeforeHit(Slot slot, HitInfo hitInfo)
    {
        if (hitInfo.Reason == HitReason.Replacement && IsMatchable(slot.Chip.OrNone()))
            RescanAround(slot, slot.Color);
    }

    private void OnChipScattered(BaseChip? chip, Slot? slot, BaseChip? previousChip)
    {
        if (!_match3Field.IsFieldGenerated)
            return;
        RestartIngredientResolve(slot);
        if (!slot.Exists() || !IsMatchable(chip.OrNone()))
            return;
        if (previousChip?.Colored is { } colored)
            RescanAround(slot, colored.Color);
        ScanAt(slot);
    }

    /// <summary>Each slot is looked at for the colour that left it.</summary>
    private void OnSwapByMechanic(Slot first, Slot second)
    {
        RescanAround(second, first.Color);
        RescanAround(first, second.Color);
    }
}
