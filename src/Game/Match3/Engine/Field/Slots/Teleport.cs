/*
 * Takes chips from one slot and sets them down in another, where they go on falling.
 * OnSetupByContentInfo links the exit and creates an imaginary slot under the entry for chips to
 * sink into. OnLateUpdate waits until the exit has been ready long enough, opens the bottom of the
 * entry, and calls TeleportChip once a chip has reached the hand-over point; that closes the entry
 * again. Chips that have passed are remembered until the next match, so none goes round without
 * end.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Lets chips that fall into its slot go on falling from another.</summary>
public class Teleport : BaseSlotModifier, INeedToBeSetup
{
    /// <summary>Below this squared distance a chip has come to the point where it changes over.</summary>
    private const float SquaredReach = 0.001f;

    [Authored] public Transform? enterPoint = null;
    [Authored] public Transform? exitPoint = null;
    [Authored] public Transform? chipFallTarget = null;
    [Inject] private Slots _slots = null!;
    [Inject] private IAppearingSystem _appearingSystem = null!;
    [Authored] private SceneObject? _mask = null;

    /// <summary>Since when the exit has been free.</summary>
    private double _lastTime = double.NegativeInfinity;

    /// <summary>
    /// The smallest squared distance to the hand-over point measured so far. The highest value
    /// stands for a chip not yet measured.
    /// </summary>
    private float _lastSqrMagnitude = float.MaxValue;

    /// <summary>The chips, each in its present life, that came through since the last match.</summary>
    private readonly HashSet<(BaseChip Chip, int Life)> _passed = [];

    public Slot? Exit { get; private set; }

    /// <summary>Below the entry, where chips disappear.</summary>
    public Slot? ImaginarySlot { get; private set; }

    public bool CanDropChip => ParentSlot.OrNone()?.CanGetChipFromGenerator() == true;

    public override void Initialize()
    {
        SetViewsActive(false);
        base.Initialize();
    }

    public virtual void OnSetupByContentInfo(Slot slot, SlotContentData info)
    {
        // The target is an offset and not a place: from (3, 5), a target of (2, -4) leads to (5,
        // 1).
        var exit = slot.position + info[LevelItemAttributes.TARGET].Coordinate;
        if (!_slots.TryGetSlot(exit, out var exitSlot))
        {
            Log.Error($"The teleport at {slot.position} leads to {exit}, where there is no slot, and is left out");
            Kill();
            return;
        }
        if (exitSlot.IsAbove(slot))
        {
            Log.Error($"The teleport at {slot.position} leads to {exit}, from where chips would fall in a circle, and is left out");
            Kill();
            return;
        }
        Exit = exitSlot;
        exitSlot.IsTeleportExit = true;
        exitSlot.ConnectedTeleport = this;
        exitPoint?.SceneObject.SetParent(exitSlot.SceneObject, ParentMode.Reset);
        SetViewsActive(true);
        CreateImaginarySlot(slot);
        // Dropping the handlers first keeps a second setup from adding each of them twice.
        Unsubscribe();
        Match3Module.OnSessionEnd += DisableMask;
        Match3SceneSubmodule.OnLevelCreate += OnLevelCreate;
        Match3SceneSubmodule.OnSolutionMatched += ForgetPassed;
        DisableMask();
    }

    public void OnSetup(Slot slot)
    {
    }

    /// <summary>
    /// The chip need not land, because it goes on at once. Where teleports and gravity lead in a circle, chips go round once a match.
    /// </summary>
    public bool CanTake(BaseChip chip) =>
        !_passed.Contains((chip, chip.Life))
        && ImaginarySlot.OrNone()?.Chip is null or { Falling.CurrentValue: true }
        && Exit.OrNone() is { IsUnderHiddenArea: false, IsFallingInSlotBlockedPermanent: false, Chip: null, Block: null };

    /// <summary>
    /// The exit meant here is the entry slot's lower side, the way into the imaginary slot, and not
    /// the slot in Exit.
    /// </summary>
    public void OpenExit() => ParentSlot?.RemoveMovementBlockSide(Side.Bottom);

    public void CloseExit() => ParentSlot?.AddMovementBlockSide(Side.Bottom);

    /// <summary>Of the exit and the slot below it.</summary>
    public int GetAmountFreeSlotUnderPortalExit()
    {
        // The result runs from 0 to 2. A chip in the exit with an empty slot below it gives 1; an
        // exit that is blocked or claimed by a spawner gives 0 whatever lies below.
        if (Exit.OrNone() is not { IsFallingInSlotBlocked: false, IsTargetOfChipSpawner: false, Block: null } exit)
            return 0;
        var free = exit.Chip is null ? 1 : 0;
        if (exit.falling.GetValueOrDefault(Side.Bottom).OrNone() is { IsEmpty: true, IsFallingInSlotBlocked: false, IsTargetOfChipSpawner: false })
            free++;
        return free;
    }

    protected override void OnLateUpdate()
    {
        if (Exit.OrNone() is not { } exit || ParentSlot.OrNone() is not { } entry || ImaginarySlot.OrNone() is not { } imaginary)
            return;
        var now = GameTime.Scaled.Now;
        // A chip already in the passage comes before one still waiting in the entry. Each frame
        // that is not ready restarts the wait.
        if (SessionInfoModule.CurrentSessionInfo is not { isPlaying: true, rule: { IsFallingBlocked: false } }
            || !IsReady(imaginary.Chip ?? entry.Chip, entry, exit))
        {
            _lastTime = now;
            return;
        }
        // With a delay of 0.2 and the last unready frame at 10.0, the entry opens from 10.2 on.
        // The time is then set anew, so the next look comes from 10.4 on. At the start, negative
        // infinity lets the first ready frame through.
        if (now < _lastTime + M3Settings.DelayBetweenTeleportations)
            return;
        OpenExit();
        _lastTime = now;
        if (imaginary.Chip is not { } chip || IsApproaching(chip))
            return;
        _lastSqrMagnitude = float.MaxValue;
        TeleportChip(chip, exit);
    }

    protected virtual void TeleportChip(BaseChip chip, Slot target)
    {
        // The exit's chip is checked here because IsReady can pass while one is still assigned to
        // it.
        if (chip.ParentSlot.OrNone() is not { } source
            || chip.IsDestroying
            || target.Chip is not null
            || target.Block is { CanItContainChip: false })
            return;
        // Closed before the move, so the next chip waits in the entry until OnLateUpdate opens it
        // again.
        CloseExit();
        _passed.Add((chip, chip.Life));
        var block = source.Block is { IsChipBound: true } bound ? bound : null;
        source.ChangeChipBoundBlockParentSlot(block, target);
        Match3SceneSubmodule.InvokeChipBeforeChangeParentSlotByFalling(chip, target);
        // Whoever heard of it may have taken the chip away.
        if (source.Chip != chip)
            return;
        // The setter also empties the source and hangs the chip under the target. The position is
        // written after that and puts it above the exit, from where it falls in.
        target.Chip = chip;
        chip.Transform.Position = target.Transform.Position + new Vector3(0, M3Settings.ChipGenerationYOffset, 0);
        chip.ReactiveFalling.Value = true;
        _appearingSystem.StartAppearing(chip);
        block?.StartSyncVisualWithChip();
    }

    protected override void OnKill()
    {
        exitPoint?.SceneObject.SetParent(SceneObject, ParentMode.Reset);
        Unsubscribe();
        // Another teleport may have taken over the same exit since; its link must stay.
        if (Exit.OrNone() is { } exit && exit.ConnectedTeleport == this)
        {
            exit.IsTeleportExit = false;
            exit.ConnectedTeleport = null;
        }
        Exit = null;
        ImaginarySlot = null;
        _passed.Clear();
        _lastTime = double.NegativeInfinity;
        _lastSqrMagnitude = float.MaxValue;
        base.OnKill();
    }

    protected override void OnSceneObjectDestroyed()
    {
        base.OnSceneObjectDestroyed();
        // The events are static and would go on holding and calling a teleport whose object is
        // gone.
        Unsubscribe();
    }

    private bool IsReady(BaseChip? chip, Slot entry, Slot exit) =>
        chip is not null
        && !_passed.Contains((chip, chip.Life))
        && chip.Destroyable is not { IsMarkedForDestroy: true }
        && entry.Block is null or { IsChipBound: true }
        && exit is { IsSwapping: false, IsUnderHiddenArea: false, Block: null, IsChipVisuallyInsideSlot: false, IsPrevChipVisuallyOutsideOfSlot: true }
        && GetAmountFreeSlotUnderPortalExit() > 0;

    /// <summary>A slot without a place in the field, into which chips fall from the entry.</summary>
    private void CreateImaginarySlot(Slot entry)
    {
        // Chips must not fall out of the entry until OnLateUpdate opens it. The neighbours on both
        // sides lose their slanting way into the place below.
        CloseExit();
        entry[Side.Left].OrNone()?.AddMovementBlockSide(Side.BottomRight);
        entry[Side.Right].OrNone()?.AddMovementBlockSide(Side.BottomLeft);

        var slot = Content.Emit<Slot>(reference: null) ?? throw new InvalidOperationException("There is no template for slots");
        slot.SceneObject.Name = $"Slot_{entry.X}x{entry.Y - 1}_i";
        slot.SceneObject.SetParent(entry.SceneObject.Parent, ParentMode.KeepLocal);
        slot.Transform.LocalPosition = entry.Transform.LocalPosition - new Vector3(0, SlotSize, 0);
        // The object sits right below the entry, but its position in the field may differ: if (3,
        // 4) and (3, 3) are taken under an entry at (3, 5), it gets (3, 2).
        slot.position = entry.position + SideUtils.ToInt2(Side.Bottom);
        // Another part of the field may lie directly below.
        while (_slots.HasSlot(slot.position))
            slot.position += SideUtils.ToInt2(Side.Bottom);
        _slots.Add(slot);
        slot.IsImaginary = true;
        slot.IsHidingFallingInsideChips = true;
        entry.FallingExit = slot;
        slot.ReinitializeNearSlots();
        foreach (var side in SideUtils.All)
            slot.AddMovementBlockSide(side);
        entry.ReinitializeNearSlots();
        ImaginarySlot = slot;
    }

    private bool IsApproaching(BaseChip chip)
    {
        // Seen from the imaginary slot, the entry lies at a height of SlotSize, so this point is
        // the generation offset below the entry. TeleportChip puts the chip the same offset above
        // the exit.
        var handOverPoint = new Vector2(0, SlotSize - M3Settings.ChipGenerationYOffset);
        var distance = Vector2.DistanceSquared(chip.Transform.LocalPosition.To2D(), handOverPoint);
        // The chip has arrived when it is within about 0.03 units or the distance no longer
        // shrinks, so one that overshoots or rests is not missed. Squared distances of 0.25 and
        // 0.04 go on; a following 0.09 ends it.
        if (distance <= SquaredReach || distance >= _lastSqrMagnitude)
            return false;
        _lastSqrMagnitude = distance;
        return true;
    }

    private void SetViewsActive(bool isActive)
    {
        enterPoint?.SceneObject.SetActive(isActive, "the teleport is not set up");
        exitPoint?.SceneObject.SetActive(isActive, "the teleport is not set up");
    }

    private void Unsubscribe()
    {
        Match3Module.OnSessionEnd -= DisableMask;
        Match3SceneSubmodule.OnLevelCreate -= OnLevelCreate;
        Match3SceneSubmodule.OnSolutionMatched -= ForgetPassed;
    }

    private void ForgetPassed(MatchData match) => _passed.Clear();

    private void DisableMask() => _mask?.SetActive(false, "there is no level to mask");

    private void OnLevelCreate()
    {
        if (_mask is null)
            return;
        _mask.SetActive(M3Settings.IsMasksAboveGeneratorsAndTeleportsEnabled, "masks are switched off in the settings");
        _mask.Transform.LocalPosition = _mask.Transform.LocalPosition with { Z = M3Settings.MasksDepth };
    }
}
