/*
 * Links the scene's hit events to the energy fields. Fields register themselves with their slots,
 * and two maps lead from a slot position to its field: one for the rim, where hits do damage, and
 * one for the whole area, where taps get a reaction. Matches and explosions damage covered slots
 * beside them, while direct hits damage the slot itself; all of these end in Damage. Dispose
 * removes the handlers and empties the maps.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Tells energy fields of the hits beside and on them.</summary>
public sealed class EnergyFieldsSystem : IEnergyFieldsSystem, IDisposable
{
    /// <summary>The reasons that can tell a hit from a mere tap.</summary>
    private const int KnownReasons = (2 * (int)HitReason.SunArtifact - 1) & ~512;

    private readonly BaseMatch3SceneSubmodule _match3SceneSubmodule;
    private readonly List<UskoEnergyField> _energyFields = [];
    /// <summary>
    /// Holds rim positions only, so a lookup that fails also means that the slot can't take damage.
    /// </summary>
    private readonly Dictionary<Int2, UskoEnergyField> _boundaryFieldsBySlot = [];
    private readonly Dictionary<Int2, UskoEnergyField> _energyFieldByOccupiedSlot = [];

    public EnergyFieldsSystem(BaseMatch3SceneSubmodule match3SceneSubmodule)
    {
        _match3SceneSubmodule = match3SceneSubmodule;
        _match3SceneSubmodule.OnBeforeExplodeSolution += OnBeforeExplodeSolution;
        _match3SceneSubmodule.OnRainbowBombExplodeColorChips += DamageBeside;
        _match3SceneSubmodule.OnSlotAttemptToHitNearby += OnSlotAttemptToHitNearby;
        // A hit that the hidden area has suppressed counts just like one that went through.
        _match3SceneSubmodule.OnSlotAfterHit += OnSlotHit;
        _match3SceneSubmodule.OnSlotHitSuppressedByHiddenArea += OnSlotHit;
        _match3SceneSubmodule.OnSlotTap += OnSlotTap;
    }

    public void Dispose()
    {
        _match3SceneSubmodule.OnBeforeExplodeSolution -= OnBeforeExplodeSolution;
        _match3SceneSubmodule.OnRainbowBombExplodeColorChips -= DamageBeside;
        _match3SceneSubmodule.OnSlotAttemptToHitNearby -= OnSlotAttemptToHitNearby;
        _match3SceneSubmodule.OnSlotAfterHit -= OnSlotHit;
        _match3SceneSubmodule.OnSlotHitSuppressedByHiddenArea -= OnSlotHit;
        _match3SceneSubmodule.OnSlotTap -= OnSlotTap;
        _energyFields.Clear();
        _boundaryFieldsBySlot.Clear();
        _energyFieldByOccupiedSlot.Clear();
    }

    public bool IsAnyEnergyFieldMarkedForDestroy() => _energyFields.Exists(field => field.IsMarkedForDestroy || field.IsDestroying);

    public bool IsBoundarySlot(int x, int y) => _boundaryFieldsBySlot.ContainsKey(new Int2(x, y));

    public bool TryGetEnergyFieldBoundaryLastHitState(int x, int y, out bool isLastHit)
    {
        isLastHit = false;
        return _boundaryFieldsBySlot.TryGetValue(new Int2(x, y), out var field) && field.TryGetBoundaryLastHitStateForSlot(x, y, out isLastHit);
    }

    /// <summary>
    /// The key is made from the field's left bottom slot: one at x 3, y 2 gives 1 + 3 + 2000 =
    /// 2004. The added 1 keeps a field at 0, 0 apart from the 0 that stands for no field. Keys stay
    /// distinct while x is from 0 to 999.
    /// </summary>
    public bool TryGetEnergyFieldKeyForBoundarySlot(int x, int y, out int energyFieldKey)
    {
        energyFieldKey = 0;
        if (!_boundaryFieldsBySlot.TryGetValue(new Int2(x, y), out var field))
            return false;
        // No two fields begin in one slot.
        energyFieldKey = 1 + field.LeftBottomSlotPosition.x + 1000 * field.LeftBottomSlotPosition.y;
        return true;
    }

    public bool IsEnergyFieldClusterLastHitForBoundarySlot(int x, int y) =>
        _boundaryFieldsBySlot.TryGetValue(new Int2(x, y), out var field) && field.IsClusterLastHit();

    public void AddEnergyField(UskoEnergyField energyField)
    {
        // Adding a field again changes nothing, not even its slots in the maps.
        if (_energyFields.Contains(energyField))
            return;
        _energyFields.Add(energyField);
        foreach (var slot in energyField.BoundarySlots)
            _boundaryFieldsBySlot[slot.position] = energyField;
        // If two fields claim one position, the later one owns it in the map.
        foreach (var slot in energyField.OccupiedSlots)
            _energyFieldByOccupiedSlot[slot.position] = energyField;
    }

    public void RemoveEnergyField(UskoEnergyField energyField)
    {
        // May be called twice for one field, since it unregisters both when killed and when its
        // scene object is destroyed; the second call finds nothing.
        _energyFields.Remove(energyField);
        Forget(_boundaryFieldsBySlot);
        Forget(_energyFieldByOccupiedSlot);

        void Forget(Dictionary<Int2, UskoEnergyField> fields)
        {
            // Only entries that still belong to this field go, so a position taken over by another
            // stays. Dictionary allows Remove during enumeration, but adding here would break the
            // loop.
            foreach (var (position, owner) in fields)
                if (owner == energyField)
                    fields.Remove(position);
        }
    }

    private void OnBeforeExplodeSolution(Solution solution) => DamageBeside(solution.Contents);

    /// <summary>A slot is hit once, however many of the contents lie beside it.</summary>
    private void DamageBeside(IReadOnlyList<BaseSlotContent> destroyed)
    {
        // Contents without a slot drop out. The list is completed before the first Damage, because
        // damage can destroy a field and change the slots that the query looks at.
        foreach (var slot in destroyed.Select(content => content.ParentSlot.OrNone()).OfType<Slot>().SelectMany(FindCoveredNeighbours).Distinct().ToList())
            Damage(slot);
    }

    private void OnSlotAttemptToHitNearby(Slot slot, HitInfo hit)
    {
        // Passes only hits that have AbsoluteExplosion and lack Near.
        if ((hit.Reason & (HitReason.AbsoluteExplosion | HitReason.Near)) != HitReason.AbsoluteExplosion)
            return;
        foreach (var neighbour in FindCoveredNeighbours(slot).ToList())
            Damage(neighbour);
    }

    private void OnSlotHit(Slot slot, HitInfo hit)
    {
        // Bits outside KnownReasons are masked off first. A hit left with Tap alone does no
        // damage, while Tap together with another known reason does.
        if (((int)hit.Reason & KnownReasons) != (int)HitReason.Tap)
            Damage(slot);
    }

    private void OnSlotTap(Slot slot)
    {
        // Any covered slot reacts, not just the rim, but a field on its way out stays still.
        if (_energyFieldByOccupiedSlot.TryGetValue(slot.position, out var field) && field is { IsMarkedForDestroy: false, IsDestroying: false })
            field.PlayTapFieldReactionAnimation(slot);
    }

    /// <summary>
    /// A slot that is on no rim finds no field and is passed over.
    /// </summary>
    private void Damage(Slot slot) => _boundaryFieldsBySlot.GetValueOrDefault(slot.position)?.TryApplyBoundaryDamage(slot);

    /// <summary>
    /// Sides without a slot are left out. A neighbour may lie under some other hidden area; the
    /// lookup in Damage sorts those out.
    /// </summary>
    private static IEnumerable<Slot> FindCoveredNeighbours(Slot slot) =>
        SideUtils.Straight.Select(side => slot[side].OrNone()).OfType<Slot>()
            .Where(neighbour => neighbour is { IsUnderHiddenArea: true, IsUnderDestroyingLouvers: false });
}
