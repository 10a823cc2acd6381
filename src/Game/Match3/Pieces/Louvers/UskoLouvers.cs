/*
 * Covers a rectangle of slots and opens it line by line. PostFieldInitialize measures the area,
 * covers its slots and sets both counters to the number of lines. A hit then works in two steps:
 * StartLayerDamageProcess gives up the outermost line at once, which lowers Layer and queues its
 * slots in _openingLines, and ApplyHit waits for its turn, draws a line in and opens it, which
 * lowers _visualCurrentLayer. The rules of the game go by Layer, the animation by
 * _visualCurrentLayer. The hit that opens the last line goes on to Kill, and OnKill takes off the
 * locks that are left.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>
/// Shutters over a rectangle of slots, which keep their chips. Wherever a hit strikes them, they give up the line that lies farthest from their
/// rail. A level file has one of these in each slot; the one at the lower left takes the others over.
/// </summary>
public sealed partial class UskoLouvers
    : BaseSlotModifier, IItemGridSizeBlockerHitsInterceptor, IItemGridDynamicSize, IOverBlockContent, IBlockerForProvideMarkedForDestroyInBottomContent,
        ISlotCoverModifier, ILayered, INeedToBeSetup, IPostFieldInitialization
{
    /// <summary>Lines that are given up, but closed until they are drawn in.</summary>
    private readonly Queue<List<Slot>> _openingLines = [];

    private readonly SlotsCover _cover;
    private readonly HitsInTurn _hits;
    [Inject] private Slots _slots = null!;

    /// <summary>In seconds, by one line.</summary>
    [Authored] private float _pulligLouversDuration = 0;

    /// <summary>The share of a pull in which chips already move in the opened slots.</summary>
    [Authored] private float _blockFallingToSlotLouversLengthRate = 0;

    /// <summary>All that the louvers cover at the beginning.</summary>
    private Area _area = new();

    /// <summary>From the rail outwards.</summary>
    private Side _direction;

    /// <summary>
    /// Keeps neighbours with the same direction apart: only louvers with an equal index are joined
    /// into one area.
    /// </summary>
    private int _index;

    /// <summary>Falls behind <see cref="Layer"/> while lines are drawn in.</summary>
    private int _visualCurrentLayer;

    public UskoLouvers()
    {
        _cover = new SlotsCover(this);
        _hits = new HitsInTurn(this, _cover);
    }

    /// <summary>How many lines are closed.</summary>
    public int Layer { get; set; }

    /// <summary>
    /// Shrinks with each line given up. Louvers of 3 by 2 slots with Right begin with Layer 3, and
    /// after one hit they are 2 by 2.
    /// </summary>
    public int SizeX => IsHorizontal ? Layer : _area.Width;

    public int SizeY => IsHorizontal ? _area.Height : Layer;

    public List<Slot> OccupiedSlots => _cover.OccupiedSlots;

    public HashSet<HitInfo> DelayedHits => _cover.DelayedHits;

    HitInfo IItemGridSizeBlockerHitsInterceptor.CurrentHit
    {
        get => _cover.HitOfSlots;
        set => _cover.HitOfSlots = value;
    }

    public bool IsMarkedForDestroy { get; set; }

    public float ChangeLayerDuration => _pulligLouversDuration;

    public int DestroyLayerReward => 0;

    public int DestroyReward => 0;

    public bool IsFallingBlocker => true;

    public bool CanProvideGrass => true;

    public override bool IsAffectedByHitOrDestroying => _hits.IsAnyShown || base.IsAffectedByHitOrDestroying;

    protected override bool IsRepeatedHitsValid => false;

    protected override bool IsHitFirstStageWaitEnabled => false;

    private bool IsHorizontal => SideUtils.IsStraightHorizontal(_direction);

    public int GetLayerCount() => 0;

    public void OnChangeLayer(int layer)
    {
    }

    public void OnSetup(Slot slot)
    {
    }

    public void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        _direction = (Side)info[LevelItemAttributes.SIDE].Int;
        _index = info[LevelItemAttributes.INDEX].Int;
    }

    public void PostFieldInitialize()
    {
        if (ParentSlot.OrNone() is not { } slot)
            return;
        if (!TryGetOffsets(out var offsets))
        {
            Log.Error($"UskoLouvers# Louvers cannot have {_direction} direction!");
            Kill();
            return;
        }
        _area = FindArea(slot.position);
        foreach (var position in _area.GetPoints())
            Cover(_slots[position]!);
        // A Layer above 0 marks these louvers as built, so that others no longer take them over.
        // CreateViews also needs it for the number of lines.
        Layer = _visualCurrentLayer = IsHorizontal ? _area.Width : _area.Height;
        CreateViews(offsets);
    }

    public override SlotContentData GetSlotContentData(Slot fromSlot)
    {
        var data = base.GetSlotContentData(fromSlot);
        data[LevelItemAttributes.INDEX].Int = _index;
        data[LevelItemAttributes.SIDE].Int = (int)_direction;
        data[LevelItemAttributes.LAYER].Int = Layer;
        return data;
    }

    public override int FourSideDistanceTo(Int2 position) => SlotsCover.FourSideDistance(ParentSlot!.position, new Int2(SizeX, SizeY), position);

    public bool CanReserveDelayHit(HitInfo hit, Slot hitTargetSlot) => _cover.CanReserve(hit, hitTargetSlot) && HasSlotAfterCurrentDamage(hitTargetSlot, 0);

    /// <summary>The slot is still covered after all hits that are on their way.</summary>
    public bool HasSlotAfterCurrentDamage(Slot slot, int reservedDamage) =>
        OccupiedSlots.Contains(slot) && Layer - reservedDamage - DelayedHits.Count - CountProcessedLayerDamage >= GetLine(slot.position);

    public IEnumerator Destroying()
    {
        yield break;
    }

    protected override void StartLayerDamageProcess(Slot slot)
    {
        base.StartLayerDamageProcess(slot);
        if (Layer == 0)
            return;
        GiveUpLine();
        // GiveUpLine has lowered Layer for this hit, so it must leave the count as well; otherwise
        // HasSlotAfterCurrentDamage would subtract it twice.
        CountProcessedLayerDamage--;
    }

    protected override IEnumerator ApplyHit(HitInfo hit, Slot slot, double startHitTime, bool isForceDestroyHit)
    {
        // The louvers may end during a wait, so a changed Life stops the routine before it touches
        // slots or views that are no longer its own.
        var life = Life;
        PlayHitSecondStage(hit);
        Match3SceneSubmodule.InvokeSlotContentReceiveDamage(this, hit);
        foreach (var wait in _hits.WaitForTurn())
            yield return wait;
        if (life != Life)
            yield break;
        if (!isForceDestroyHit && _visualCurrentLayer > 0)
        {
            foreach (var wait in DrawInLine())
            {
                yield return wait;
                if (life != Life)
                    yield break;
            }
            // Lines are left, so the next hit may begin. Otherwise the turn is kept until OnKill
            // calls Forget.
            if (_visualCurrentLayer > 0)
            {
                _hits.EndTurn();
                yield break;
            }
        }
        IsMarkedForDestroy = true;
        // A forced hit can arrive here with lines still closed, and these loops then open them all
        // without animation.
        while (Layer > 0)
            GiveUpLine();
        while (_openingLines.Count > 0)
            OpenNextLine();
        yield return StartDestroyingAfterDelay(GameTime.Scaled.Now);
        if (life == Life)
            Kill();
    }

    protected override void OnKill()
    {
        base.OnKill();
        // Two kinds of slots still carry locks: covered ones, and ones given up but not yet open.
        // OpenNextLine has already freed the rest. The cover is emptied only afterwards, because
        // the loop reads OccupiedSlots.
        foreach (var slot in OccupiedSlots.Concat(_openingLines.SelectMany(line => line)))
            if (slot.Exists())
                Uncover(slot);
        _openingLines.Clear();
        _cover.Free();
        DestroyViews();
        Layer = _visualCurrentLayer = 0;
        _hits.Forget();
    }

    /// <summary>As many whole rows as there are above the slot. What is left over are louvers of their own.</summary>
    private Area FindArea(Int2 from)
    {
        var (width, height) = (1, 1);
        // The search goes only right and up, so it has to start at the lower left corner. With 3
        // matching slots in the first row, 3 in the next and 2 above, the area is 3 by 2.
        while (IsPartOfSameLouvers(from + new Int2(width, 0)))
            width++;
        while (Enumerable.Range(0, width).All(x => IsPartOfSameLouvers(from + new Int2(x, height))))
            height++;
        return new Area(from, new Int2(width, height));
    }

    private bool IsPartOfSameLouvers(Int2 position) =>
        _slots[position].OrNone()?.OverBlockContent is UskoLouvers other && other.EqualContent(this)
        && other._direction == _direction && other._index == _index && other.Layer == 0;

    private void Cover(Slot slot)
    {
        if (slot.OverBlockContent != this)
            (slot.OverBlockContent as UskoLouvers)?.Kill();
        _cover.Occupy(slot);
        slot.AddSwapLocker(this);
        slot.AddMatchLocker(this);
        slot.AddIngredientResolveLocker(this);
    }

    private void Uncover(Slot slot)
    {
        slot.IsUnderDestroyingLouvers = false;
        slot.RemoveSwapLocker(this);
        slot.RemoveMatchLocker(this);
        slot.RemoveIngredientResolveLocker(this);
        slot.RemoveGravityLocker(this);
        slot.RemoveFallingInSlotLocker(this);
    }

    /// <summary>Counted from the rail, where the first one lies.</summary>
    private int GetLine(Int2 position) => 1 + _direction switch
    {
        Side.Right => position.x - _area.Left,
        Side.Left => _area.Right - position.x,
        _ => _area.Up - position.y,
    };

    private void GiveUpLine()
    {
        var line = OccupiedSlots.FindAll(slot => GetLine(slot.position) == Layer);
        _openingLines.Enqueue(line);
        Layer--;
        foreach (var slot in line)
        {
            // The slot leaves the cover below but looks closed until its line is drawn in. The
            // gravity and falling locks go on first, so that chips do not move there in between.
            slot.IsUnderDestroyingLouvers = true;
            slot.AddGravityLocker(this);
            slot.AddFallingInSlotLocker(this);
            _cover.Free(slot);
        }
        // The old parent may lie in the line just given up, as with Left, where the leftmost
        // column goes first. FourSideDistanceTo measures from the parent, so it must be a slot
        // that is still covered.
        if (OccupiedSlots.Count > 0)
            ParentSlot = OccupiedSlots[0];
        foreach (var slot in line)
            Match3SceneSubmodule.InvokeDynamicSizeContentRemovedFromSlot(this, slot);
    }

    /// <summary>
    /// Needs a line that GiveUpLine has queued, as Dequeue throws on an empty queue.
    /// </summary>
    private void OpenNextLine()
    {
        foreach (var slot in _openingLines.Dequeue())
        {
            Uncover(slot);
            if (slot.GetTopContent() is { } content)
                Match3SceneSubmodule.InvokeContentOpenFromLouvers(content, slot);
        }
    }

    private IEnumerable<object?> DrawInLine()
    {
        SoundModule.PlaySound(_layerDownSound);
        ShowHit();
        yield return new WaitSeconds(_hitAnimationDuration);
        ShowDrawingIn();
        // With a pull of 1 s, a share of 0.25 and a hit of 0.2 s, this waits 0.55 s: the slots
        // open at 0.75 s, and chips already move during the last 0.25 s.
        yield return new WaitSeconds(_pulligLouversDuration * (1 - _blockFallingToSlotLouversLengthRate) - _hitAnimationDuration);
        if (_visualCurrentLayer == 1)
            StartRoutine(PlayCorniceDestroying());
        OpenNextLine();
        yield return new WaitSeconds(_pulligLouversDuration * _blockFallingToSlotLouversLengthRate);
        // Lowered at the very end, because ShowHit, ShowDrawingIn and the check for the rail all
        // need the number of this line.
        _visualCurrentLayer--;
    }
}
