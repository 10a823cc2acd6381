/*
 * Keeps the state of a line of equal blocks and turns hits into lost slots. PostFieldInitialize
 * lets the block at the head absorb its neighbours and count them in Layer. A hit then has two
 * steps: StartLayerDamageProcess gives up the tail slot at once, and ApplyHit waits for its turn
 * and shows the loss through DrawIn. Between the two, Layer runs ahead of _visualCurrentLayer, and
 * the slots given up wait in _closedSlots, locked against falling chips. OnKill settles whatever
 * is still pending.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>
/// An obstacle on a line of slots. Wherever a hit strikes it, it gives up the slot at its tail, and it is gone when only the one of its head
/// is left. A level file has one of these in each slot of the line; the one at the head takes the others over.
/// </summary>
public partial class UskoCompositeLineBlocker : BaseBlock, IItemGridSizeBlockerHitsInterceptor, IItemGridDynamicSize, ILayered
{
    /// <summary>Slots that are given up, but closed until the line is drawn out of them.</summary>
    private readonly Queue<Slot> _closedSlots = [];

    private readonly SlotsCover _cover;
    private readonly HitsInTurn _hits;
    [Inject] private Slots _slots = null!;
    [Authored] private Side _tailDirection = Side.Right;

    /// <summary>In seconds, by one slot.</summary>
    [Authored] private float _pulligColumnDuration = 0;

    /// <summary>The share of a pull in which chips already fall into the slot.</summary>
    [Authored] private float _blockFallingToSlotColumnLengthRate = 0;

    /// <summary>Falls behind <see cref="Layer"/> while the line is drawn in.</summary>
    private int _visualCurrentLayer;

    public UskoCompositeLineBlocker()
    {
        _cover = new SlotsCover(this);
        _hits = new HitsInTurn(this, _cover);
    }

    public Side TailDirection => _tailDirection;

    /// <summary>How many slots are covered beside that of the head.</summary>
    public int Layer { get; set; }

    public int SizeX => TailDirectionIntVector.x == 0 ? 1 : Layer + 1;

    public int SizeY => TailDirectionIntVector.y == 0 ? 1 : Layer + 1;

    /// <summary>Without that of the head.</summary>
    public List<Slot> OccupiedSlots => _cover.OccupiedSlots;

    public HashSet<HitInfo> DelayedHits => _cover.DelayedHits;

    HitInfo IItemGridSizeBlockerHitsInterceptor.CurrentHit
    {
        get => _cover.HitOfSlots;
        set => _cover.HitOfSlots = value;
    }

    public bool IsMarkedForDestroy { get; set; }

    public float ChangeLayerDuration => _pulligColumnDuration;

    public int DestroyLayerReward => 0;

    public int DestroyReward => 0;

    public override bool IsChipBound => false;

    public override bool CanBeFilledWithGravity => false;

    public override bool CanItContainChip => false;

    public override bool IsAffectedByHitOrDestroying => _hits.IsAnyShown || base.IsAffectedByHitOrDestroying;

    protected override bool IsRepeatedHitsValid => false;

    protected Int2 TailDirectionIntVector => SideUtils.ToInt2(_tailDirection);

    protected float PullingColumnDuration => _pulligColumnDuration;

    /// <summary>In seconds, between a hit and the pull.</summary>
    protected virtual float PieceViewDestroyingDelay => 0;

    public int GetLayerCount() => 0;

    public void OnChangeLayer(int layer)
    {
    }

    public override void PostFieldInitialize()
    {
        base.PostFieldInitialize();
        if (ParentSlot.OrNone() is not { } slot)
            return;
        if (!SideUtils.IsStraight(_tailDirection))
        {
            Log.Error("#UskoCuttingColumn#Unable to setup UskoCuttingColumn because _tailDirection is not straight");
            Kill();
            return;
        }
        // An equal line in the slot before this one means that the head lies further back, and
        // this block is left for it to take over.
        if (slot.Block == this && IsPartOfSameLine(GetSlotTowardsTile(-1)))
            return;
        AggregateNearColumnsOnTailDirection();
        if (Layer > 0)
        {
            SetupView();
            return;
        }
        Log.Error($"A line of one slot can't be drawn in, so {SceneObject.Name} in {slot.position} is left out");
        Kill();
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        data[LevelItemAttributes.LAYER].Int = Layer;
        return data;
    }

    public override List<Int2> GetSlotsPositions() =>
        [.. Enumerable.Range(0, Layer + 1).Select(number => ParentSlot!.position + TailDirectionIntVector * number)];

    public override int FourSideDistanceTo(Int2 position)
    {
        // The line may run towards lower coordinates, so the corner is the minimum of both ends: a
        // head at (5, 2) with direction (-1, 0) and Layer 3 has its tail and corner at (2, 2) and
        // a size of 4 by 1.
        var (head, tail) = (ParentSlot!.position, ParentSlot.position + TailDirectionIntVector * Layer);
        return SlotsCover.FourSideDistance(new Int2(Math.Min(head.x, tail.x), Math.Min(head.y, tail.y)), new Int2(SizeX, SizeY), position);
    }

    public bool CanReserveDelayHit(HitInfo hit, Slot hitTargetSlot) => _cover.CanReserve(hit, hitTargetSlot) && HasSlotAfterCurrentDamage(hitTargetSlot, 0);

    /// <summary>The slot still belongs to the line after all hits that are on their way.</summary>
    public bool HasSlotAfterCurrentDamage(Slot slot, int reservedDamage)
    {
        var offset = slot.position - ParentSlot!.position;
        if (offset.x != 0 && offset.y != 0)
            return false;
        // The offset measured along the line: direction (-1, 0) and offset (-2, 0) give 2.
        var number = offset.x * TailDirectionIntVector.x + offset.y * TailDirectionIntVector.y;
        // With Layer 4 and one delayed hit, slot 3 still belongs to the line, while slot 4 is
        // already spoken for.
        return Layer - reservedDamage - DelayedHits.Count - CountProcessedLayerDamage >= number;
    }

    /// <summary>Its effect comes by itself.</summary>
    public IEnumerator Destroying()
    {
        SoundModule.PlaySound(_destroyingSound);
        yield break;
    }

    protected override void StartLayerDamageProcess(Slot slot)
    {
        base.StartLayerDamageProcess(slot);
        if (Layer == 0)
            return;
        if (GetSlotTowardsTile(Layer) is { } tail)
        {
            // Locked before it is freed, so that no chip falls in while the tail is still drawn
            // there. All this comes before Layer drops, since Layer is the number of the tail's
            // slot.
            tail.AddFallingInSlotLocker(this);
            _closedSlots.Enqueue(tail);
            _cover.Free(tail);
            Match3SceneSubmodule.InvokeDynamicSizeContentRemovedFromSlot(this, tail);
        }
        Layer--;
        // Layer now holds this loss; counted as pending too, it would be subtracted twice in
        // HasSlotAfterCurrentDamage.
        CountProcessedLayerDamage--;
    }

    protected override IEnumerator ApplyHit(HitInfo hit, Slot slot, double startHitTime, bool isForceDestroyHit)
    {
        // Compared again after the waits: another value means that the life this hit belonged to
        // is over, and the routine must leave the state alone.
        var life = Life;
        PlayHitSecondStage(hit);
        Match3SceneSubmodule.InvokeSlotContentReceiveDamage(this, hit);
        // Read before the wait, because a late hit got no reaction in PlayHitFirstStage and has to
        // get it once its turn comes.
        var isLate = _hits.IsAnyShown;
        foreach (var wait in _hits.WaitForTurn())
            yield return wait;
        if (life != Life)
            yield break;
        if (isLate)
            PlayDestroyingSegmentReaction();
        if (!isForceDestroyHit && _visualCurrentLayer > 0)
        {
            foreach (var wait in DrawIn())
            {
                yield return wait;
                if (life != Life)
                    yield break;
            }
            // With two slots behind the head, the first hit leaves 1 here and passes the turn on;
            // the second leaves 0 and goes on to destroy the head.
            if (_visualCurrentLayer > 0)
            {
                _hits.EndTurn();
                yield break;
            }
        }
        IsMarkedForDestroy = true;
        DestroyPiece(Head);
        yield return StartDestroyingAfterDelay(GameTime.Scaled.Now);
        yield return new WaitSeconds(_pulligColumnDuration);
        if (life != Life)
            yield break;
        Kill();
    }

    protected override void OnKill()
    {
        base.OnKill();
        _cover.Free();
        // A kill in the middle of a pull would otherwise leave the slots that were given up closed
        // to chips.
        while (_closedSlots.Count > 0)
            OpenNextSlot();
        DestroyAllPieces();
        Layer = _visualCurrentLayer = 0;
        _hits.Forget();
    }

    private Slot? GetSlotTowardsTile(int slotsToTile) => _slots[ParentSlot!.position + TailDirectionIntVector * slotsToTile].OrNone();

    private bool IsPartOfSameLine(Slot? slot) => slot?.Block is UskoCompositeLineBlocker other && other.EqualContent(this);

    private void AggregateNearColumnsOnTailDirection()
    {
        // Each equal neighbour is killed before its slot is occupied, and Layer grows with it, so
        // the search moves on by one slot. Three neighbours give Layer 3.
        while (GetSlotTowardsTile(Layer + 1) is { } next && IsPartOfSameLine(next))
        {
            next.Block!.Kill();
            _cover.Occupy(next);
            Layer++;
        }
        _visualCurrentLayer = Layer;
    }

    /// <summary>
    /// Hands out its waits one by one, so ApplyHit can stop between them when the life has changed;
    /// _visualCurrentLayer falls only if the run gets to its end.
    /// </summary>
    private IEnumerable<object?> DrawIn()
    {
        if (PieceViewDestroyingDelay > 0)
            yield return new WaitSeconds(PieceViewDestroyingDelay);
        var removal = PlayPieceViewDestroying();
        SoundModule.PlaySound(_layerDownSound);
        // With a pull of 0.4 seconds and a rate of 0.25, the slot opens after 0.3 seconds, and
        // chips fall during the last 0.1.
        yield return new WaitSeconds(_pulligColumnDuration * (1 - _blockFallingToSlotColumnLengthRate));
        OpenNextSlot();
        yield return new WaitSeconds(_pulligColumnDuration * _blockFallingToSlotColumnLengthRate);
        yield return removal;
        _visualCurrentLayer--;
    }

    private void OpenNextSlot()
    {
        // Slots open in the order in which they were given up, and an empty queue is no error.
        if (_closedSlots.TryDequeue(out var slot))
            slot.OrNone()?.RemoveFallingInSlotLocker(this);
    }
}
