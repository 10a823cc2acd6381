/*
 * Holds the state that kinds of hidden area share: the slots they cover, the corner and size of
 * that rectangle, and the flags of their destruction. A subclass has to supply the destroying
 * coroutine and may replace Setup, while outside code can read the position and size but not set
 * them.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Covers a rectangle of slots, which take no part in the game until it is gone.</summary>
public abstract class BaseHiddenArea : ILiveContent, IItemGridSize, IMultiSlotMechanic, IDestroyable, IPostFieldInitialization
{
    [Inject] protected Slots _slots = null!;
    [Inject] protected Match3Field _match3Field = null!;

    public Match3Field Match3Field => _match3Field;

    /// <summary>
    /// The list can't be replaced, but it is handed out mutable, so a caller that adds or removes
    /// slots changes the area's own state.
    /// </summary>
    public List<Slot> OccupiedSlots { get; } = [];

    public Int2 LeftBottomSlotPosition { get; private set; }

    public int SizeX { get; private set; }

    public int SizeY { get; private set; }

    public int DestroyReward => 0;

    /// <summary>
    /// Not virtual, so it is false for curtains too: hits are not what brings an area down.
    /// </summary>
    public bool CanGetDamageByHits => false;

    public bool IsDestroying { get; private set; }

    /// <summary>
    /// Can be set from outside, unlike IsDestroying, so being marked and being under destruction
    /// are two separate states.
    /// </summary>
    public bool IsMarkedForDestroy { get; set; }

    public abstract IEnumerator Destroying();

    public virtual void Setup(HiddenAreaLevelData data) => throw new NotImplementedException();

    public void PostFieldInitialize() => throw new NotImplementedException();

    public void PlayDestroying() => throw new NotImplementedException();

    public void FreeOccupiedSlots() => throw new NotImplementedException();

    public void ShowSlotContents(Slot slot) => throw new NotImplementedException();

    public void HideSlotContents(Slot slot) => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
