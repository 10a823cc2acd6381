/*
 * Holds the state of a belt that lies on many slots but is a single content to the field.
 * Initialize empties it, SetupByConveyorPartsData fills it, links the cells and creates the
 * element views, and OnKill frees the slots. In between, steps pass layers and views from cell to
 * cell while the cells themselves stay, and hits lower the layers. Queries by slot look up the
 * cell in _partsBySlots and answer for that cell alone.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>
/// A belt that carries its elements one cell on after each move; what leaves it at the end comes back at the start. Hits harm the elements, and
/// the belt goes with the last of them.
/// </summary>
public sealed partial class UskoConveyor
    : DestroyableMatch3Block, IBoomerangCustomSlotTargetProvider, ILifeDistributedInSlotsMechanic, IMultiSlotMechanic
{
    private readonly Dictionary<Slot, ConveyorPartData> _partsBySlots = [];
    /// <summary>
    /// The same slots as the keys of _partsBySlots, in a list for callers that need one.
    /// </summary>
    private readonly List<Slot> _occupiedSlots = [];
    [Inject] private Slots _slots = null!;
    [Authored] private ISoundData? _preDestroySound = null;
    [Authored] private IEffect? _tapEffect = null;
    [Authored] private IEffect? _preDestroyEffect = null;
    /// <summary>
    /// Cells whose Layer is above zero. Steps only move elements about, so just TakeLayerOff lowers
    /// it.
    /// </summary>
    private int _partsRemained;

    public List<Slot> OccupiedSlots => _occupiedSlots;

    /// <summary>In the order in which they were joined.</summary>
    public IReadOnlyCollection<ConveyorPartData> Parts => _partsBySlots.Values;

    /// <summary>One element is left, or none.</summary>
    public bool IsLastHit => _partsRemained < 2;

    protected override int DestroyingContentLife => 1;

    protected override bool NeedPlayOnChangeLayerOnDestroy => false;

    /// <summary>
    /// Setup only adds to the collections, so without this a second setup would keep old cells and
    /// list slots twice.
    /// </summary>
    public override void Initialize()
    {
        base.Initialize();
        _partsBySlots.Clear();
        _occupiedSlots.Clear();
        _partsRemained = 0;
        _isMoving = false;
    }

    /// <summary>
    /// Claimed layers are still in the result; subtract processedDamage for what is left. A slot
    /// outside the belt gives 0 for both.
    /// </summary>
    public int GetLayerInSlot(Slot slot, out int processedDamage)
    {
        var part = _partsBySlots.GetValueOrDefault(slot);
        processedDamage = part?.ProcessedDamage ?? 0;
        return part?.Layer ?? 0;
    }

    public BoomerangSlotTargetData GetBoomerangSlotTargetData(Slot slot) => _partsBySlots.TryGetValue(slot, out var part)
        ? new BoomerangSlotTargetData(
            part.ContentLife, IsLastHit, IsIndestructibleByHits: false, TopContent: this, IsAllowIngredientPathWeight: part.ContentLife > 0,
            HasWeight: true, IsTargetSlotContent: false)
        : default;

    /// <summary>
    /// Layers of 2, 0 and 1 give two remaining elements and a total Layer of 3. An empty cell is
    /// part of the belt too, but gets no view.
    /// </summary>
    public void SetupByConveyorPartsData(List<ConveyorPartData> partsData)
    {
        foreach (var part in partsData)
            _partsBySlots[part.Slot] = part;
        _partsRemained = partsData.Count(part => part.Layer > 0);
        Layer = partsData.Sum(part => part.Layer);
        // Looks up neighbours in _partsBySlots, so all cells must be in it by now.
        JoinParts();
        foreach (var part in Parts)
        {
            part.Slot.AttachContent(this);
            _occupiedSlots.Add(part.Slot);
            if (part.Layer > 0)
                part.ElementView = CreateElementView(part);
        }
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        // Replaces the layer of the whole belt by that of this cell.
        data[LevelItemAttributes.LAYER].Int = GetLayerInSlot(fromSlot, out _);
        if (_partsBySlots.TryGetValue(fromSlot, out var part))
            data[LevelItemAttributes.SIDE].Int = (int)part.Direction;
        return data;
    }

    /// <summary>
    /// Measured from the nearest cell; a belt without cells is as far away as can be.
    /// </summary>
    public override int FourSideDistanceTo(Int2 position) =>
        _occupiedSlots.Select(slot => slot.position.FourSideDistanceTo(position)).DefaultIfEmpty(int.MaxValue).Min();

    public override List<Int2> GetSlotsPositions() => _occupiedSlots.ConvertAll(slot => slot.position);

    /// <summary>
    /// Blocks empty cells too, and those where hits under way have claimed each layer.
    /// </summary>
    public override bool IsBlockedForUseHammer(Slot slot) =>
        base.IsBlockedForUseHammer(slot) || !_partsBySlots.TryGetValue(slot, out var part) || part.ContentLife < 1;

    public override void OnPress(Slot slot)
    {
        base.OnPress(slot);
        Content.EmitEffectAndPlay(_tapEffect, slot.Transform);
        foreach (var part in Parts)
            if (part.Slot == slot)
                part.ElementView?.OnViewClick(null);
            else
                part.ElementView?.OnViewClickAffect();
    }

    public override IEnumerator StartGlitting(Action? onComplete)
    {
        foreach (var part in Parts)
            part.ElementView?.OnViewGlitting(null);
        return base.StartGlitting(onComplete);
    }

    protected override void OnKill()
    {
        base.OnKill();
        // A belt killed in the middle of a step is still registered here, and would go on counting
        // as active.
        _fieldActivity.Remove(this);
        // Searched among the children and not through Parts, because an element that is leaving or
        // playing its end no longer belongs to a cell.
        foreach (var view in SceneObject.GetComponentsInChildren<ConveyorElementView>(includeInactive: true))
            view.SceneObject.Destroy();
        foreach (var slot in _occupiedSlots)
        {
            // Slots may be gone before the belt.
            if (!slot.Exists())
                continue;
            slot.DetachContent(this);
            slot.RemoveContentFromNestedBlockers(this);
        }
    }
}
