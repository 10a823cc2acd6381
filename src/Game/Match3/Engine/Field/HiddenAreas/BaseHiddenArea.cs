/*
 * Keeps a rectangle of slots out of play and their contents out of sight until the area is
 * destroyed. Setup marks the slots, and PostFieldInitialize later hides what they hold.
 * PlayDestroying runs the Destroying routine of the subclass, which has to end in a kill. OnKill
 * then shows and frees whatever slots are still occupied.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Covers a rectangle of slots, which take no part in the game until it is gone.</summary>
public abstract class BaseHiddenArea : ILiveContent, IItemGridSize, IMultiSlotMechanic, IDestroyable, IPostFieldInitialization
{
    [Inject] protected Slots _slots = null!;
    [Inject] protected Match3Field _match3Field = null!;
    private Routine? _destroying;

    public Match3Field Match3Field => _match3Field;

    public List<Slot> OccupiedSlots { get; } = [];

    public Int2 LeftBottomSlotPosition { get; private set; }

    public int SizeX { get; private set; }

    public int SizeY { get; private set; }

    public int DestroyReward => 0;

    public bool CanGetDamageByHits => false;

    public bool IsDestroying { get; private set; }

    public bool IsMarkedForDestroy { get; set; }

    public abstract IEnumerator Destroying();

    public virtual void Setup(HiddenAreaLevelData data)
    {
        IsDestroying = IsMarkedForDestroy = false;
        LeftBottomSlotPosition = data.Position;
        (SizeX, SizeY) = (data.Size.x, data.Size.y);
        OccupiedSlots.Clear();
        foreach (var position in data.GetPositions())
        {
            // Positions without a slot are skipped, so OccupiedSlots may hold fewer than SizeX
            // times SizeY slots.
            if (!_slots.TryGetSlot(position, out var slot))
                continue;
            OccupiedSlots.Add(slot);
            slot.IsUnderHiddenArea = true;
        }
        Transform.LocalPosition = _match3Field.GetPositionByCoord(LeftBottomSlotPosition);
    }

    /// <summary>
    /// Hides only what the slots hold at this moment, so it has to run after they are filled.
    /// </summary>
    public virtual void PostFieldInitialize() => OccupiedSlots.ForEach(HideSlotContents);

    public void PlayDestroying()
    {
        // A second call while the area is being destroyed must not start a second routine.
        if (IsDestroying)
            return;
        IsDestroying = true;
        // Belongs to no component, because the view that it switches off may stand on this object.
        _destroying = Routine.Start(Destroying());
    }

    public void FreeOccupiedSlots()
    {
        foreach (var slot in OccupiedSlots)
            slot.IsUnderHiddenArea = false;
        OccupiedSlots.Clear();
    }

    public void ShowSlotContents(Slot slot)
    {
        foreach (var content in slot.GetContent())
            if (content.IsHidingByHiddenArea)
                content.ShowView();
    }

    public void HideSlotContents(Slot slot)
    {
        foreach (var content in slot.GetContent())
            if (content.IsHidingByHiddenArea)
                content.HideView();
    }

    protected override void OnKill()
    {
        base.OnKill();
        _destroying?.Stop();
        IsDestroying = IsMarkedForDestroy = false;
        // Has to come before FreeOccupiedSlots, which empties the list that this walks through.
        OccupiedSlots.ForEach(ShowSlotContents);
        FreeOccupiedSlots();
    }

    protected override void OnSceneObjectDestroyed()
    {
        // The routine belongs to no component, so it would run on after the object is gone.
        _destroying?.Stop();
        base.OnSceneObjectDestroyed();
    }
}
