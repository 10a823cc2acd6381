using Engine.Graphs;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.DeveVudodad.Tutorials.Impl;
using Orvat.Framework.Graphs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Changes something about the running level. Without one it does nothing.</summary>
public abstract class LevelRuleActionTask : FrameworkActionTask<IMatch3SessionInfoModule>
{
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Inject] private TutorialModule _tutorialModule = null!;

    protected sealed override void OnExecute()
    {
        if (_sessionInfoModule.CurrentSessionInfo is { } session && session.rule.OrNone() is { } rule)
            Change(rule, session);
        EndAction();
    }

    protected abstract void Change(LevelRule rule, SessionInfo session);

    /// <inheritdoc cref="TutorialModule.OnLetGo"/>
    protected void OnLetGo(Action farewell) => _tutorialModule.OnLetGo(farewell);
}

/// <summary>Forbids the player something, or allows it again. Nothing stays forbidden when the lesson is over.</summary>
public abstract class FieldBlockersActionTask : LevelRuleActionTask
{
    protected sealed override void Change(LevelRule rule, SessionInfo session)
    {
        OnLetGo(rule.SelectiveFieldBlockers.RemoveAll);
        Change(rule.SelectiveFieldBlockers, session);
    }

    protected abstract void Change(FieldBlockers blockers, SessionInfo session);
}

/// <summary>Refuses all swaps but some.</summary>
public sealed class SetAvailableOnlySwaps : FieldBlockersActionTask
{
    public SwapSlotsData[] AvailableSwapSlotsDatas { get; set; } = [];

    protected override void Change(FieldBlockers blockers, SessionInfo session)
    {
        if (!blockers.IsAnySwapBlock)
            blockers.BlockSwapOnField(session);
        foreach (var swap in AvailableSwapSlotsDatas)
            blockers.RemoveSwapBlockerException(swap);
    }
}

/// <summary>Allows or refuses one swap.</summary>
public sealed class SetSwapBlockerException : FieldBlockersActionTask
{
    [Authored] private TaskParameter<Int2> _firstSlotPosition = new();
    [Authored] private TaskParameter<Int2> _secondSlotPosition = new();

    public bool SetIsSwapAvailable { get; set; }

    protected override void Change(FieldBlockers blockers, SessionInfo session)
    {
        var (first, second) = (_firstSlotPosition.Get(Blackboard), _secondSlotPosition.Get(Blackboard));
        if (SetIsSwapAvailable)
            blockers.RemoveSwapBlockerException(first, second);
        else
            blockers.SetSwapBlockerException(first, second, this);
    }
}

public sealed class RemoveAllSwapBlockerExceptions : FieldBlockersActionTask
{
    protected override void Change(FieldBlockers blockers, SessionInfo session) => blockers.RemoveAllSwapBlockerExceptions();
}

/// <summary>Allows or refuses to set off the bonus in a slot by a tap.</summary>
public sealed class SetTapBonusActivationBlockerState : FieldBlockersActionTask
{
    [Authored] private TaskParameter<Int2> _blockingSlot = new();

    public bool SetIsBlocked { get; set; }

    protected override void Change(FieldBlockers blockers, SessionInfo session)
    {
        if (SetIsBlocked)
            blockers.SetTapBonusActivation(_blockingSlot.Get(Blackboard), this);
        else
            blockers.RemoveDoubleTapBlocker(_blockingSlot.Get(Blackboard));
    }
}

/// <summary>Lets the player pick up nothing but some pieces.</summary>
public sealed class SetAvailableOnlyTaps : FieldBlockersActionTask
{
    public Int2[] AvailableTapSlotsCoords { get; set; } = [];

    protected override void Change(FieldBlockers blockers, SessionInfo session)
    {
        blockers.SetTapBlockToAllSlots(this);
        foreach (var position in AvailableTapSlotsCoords)
            blockers.RemoveTapBlocker(position);
    }
}

/// <summary>Allows or refuses to pick up what lies in a slot.</summary>
public sealed class SetTapBlockerState : FieldBlockersActionTask
{
    [Authored] private TaskParameter<Int2> _blockingSlot = new();

    public bool SetIsBlocked { get; set; }

    protected override void Change(FieldBlockers blockers, SessionInfo session)
    {
        if (SetIsBlocked)
            blockers.SetTapBlocker(_blockingSlot.Get(Blackboard), this);
        else
            blockers.RemoveTapBlocker(_blockingSlot.Get(Blackboard));
    }
}

public sealed class RemoveAllTapBlockers : FieldBlockersActionTask
{
    protected override void Change(FieldBlockers blockers, SessionInfo session) => blockers.RemoveAllTapBlockers();
}

public sealed class RemoveAllDoubleTapBlockers : FieldBlockersActionTask
{
    protected override void Change(FieldBlockers blockers, SessionInfo session) => blockers.RemoveAllDoubleTapBlockers();
}

/// <summary>Makes the field deaf, or lets it hear again.</summary>
public sealed class SetInputForceFullyBlocked : LevelRuleActionTask
{
    public bool SetInputFieldBlocked { get; set; }

    protected override void Change(LevelRule rule, SessionInfo session)
    {
        rule.IsInputForceFullyBlocked = SetInputFieldBlocked;
        OnLetGo(() => rule.IsInputForceFullyBlocked = false);
    }
}

/// <summary>What the player was told to do costs no move.</summary>
public sealed class GiveMoveBack : LevelRuleActionTask
{
    protected override void Change(LevelRule rule, SessionInfo session) => session.AddMoves(1);
}

/// <summary>Shows a move on the board, without waiting until the player has thought about it.</summary>
public sealed class SetHintMoveForCombination : LevelRuleActionTask
{
    [Inject] private Content _content = null!;

    public TaskParameter<Int2> FromMove { get; set; } = new();

    public TaskParameter<Int2> ToMove { get; set; } = new();

    /// <summary>Where the chips lie that would match.</summary>
    public TaskParameter<Int2[]> SlotsForSolution { get; set; } = new();

    public TaskParameter<SceneObject> SaveAs { get; set; } = new();

    protected override void Change(LevelRule rule, SessionInfo session)
    {
        if (_content.Emit((UskoTutorialHint?)null) is not { } hint)
            return;
        hint.Show(SlotsForSolution.Get(Blackboard), FromMove.Get(Blackboard), ToMove.Get(Blackboard), null, isIgnoreWait: true);
        SaveAs.Set(Blackboard, hint.SceneObject);
    }
}

/// <summary>Ends what <see cref="SetHintMoveForCombination"/> shows.</summary>
public sealed class DestroyCachedTutorialHint : LevelRuleActionTask
{
    public TaskParameter<SceneObject> CachedHintObject { get; set; } = new();

    /// <summary>Whether the hint is given back for good.</summary>
    public bool IsLastUsing { get; set; }

    protected override void Change(LevelRule rule, SessionInfo session)
    {
        if (CachedHintObject.Get(Blackboard)?.GetComponent<DeveVudodad.Match3.Impl.Core.Features.Hint>() is not { } hint)
            return;
        hint.Hide(saveLastMove: false);
        if (!IsLastUsing)
            return;
        hint.Kill();
        CachedHintObject.Set(Blackboard, null);
    }
}

/// <summary>Whether the level proposes moves by itself. After the lesson it does so again.</summary>
public sealed class SetHintActive : LevelRuleActionTask
{
    public bool IsActive { get; set; }

    protected override void Change(LevelRule rule, SessionInfo session)
    {
        rule.SetHintActive(IsActive);
        if (!IsActive)
            OnLetGo(() => rule.SetHintActive(true));
    }
}

/// <summary>Keeps boosters away from some cells.</summary>
public sealed class SetBlockSlotsListForUseBooster : LevelRuleActionTask
{
    [Inject] private Slots _slots = null!;

    public TaskParameter<IReadOnlyList<Int2>> BlockedSlotsPositions { get; set; } = new();

    public bool IsBlock { get; set; } = true;

    protected override void Change(LevelRule rule, SessionInfo session)
    {
        if (BlockedSlotsPositions.Get(Blackboard) is not { Count: > 0 } positions)
        {
            Log.Exception(new ArgumentException("SetBlockSlotsArrayForUseBooster: blockedSlotsPositions is null or empty"));
            return;
        }
        List<Slot> slots = [.. positions.Select(position => _slots[position]).OfType<Slot>()];
        slots.ForEach(slot => slot.IsBlockedForUseBooster = IsBlock);
        if (IsBlock)
            OnLetGo(() => slots.ForEach(slot => slot.IsBlockedForUseBooster = false));
    }
}

/// <summary>Where butterflies fly to until the lesson is over.</summary>
public sealed class TutorialSetBoomerangTargets : LevelRuleActionTask
{
    public TaskParameter<List<Int2>> TargetSlots { get; set; } = new();

    protected override void Change(LevelRule rule, SessionInfo session)
    {
        rule.BoomerangTutorialTargets = TargetSlots.Get(Blackboard);
        OnLetGo(() => rule.BoomerangTutorialTargets = null);
    }
}

/// <summary>Holds back what a won level does with the moves that are left, until the lesson is over.</summary>
public sealed class SetFinalBlastDetained : LevelRuleActionTask
{
    public bool IsFinalBlastDetained { get; set; } = true;

    protected override void Change(LevelRule rule, SessionInfo session)
    {
        rule.IsFinalBlastDetained = IsFinalBlastDetained;
        OnLetGo(() => rule.IsFinalBlastDetained = false);
    }
}

/// <summary>Lets cells of the board be seen and touched through the shadow.</summary>
public sealed class OpenCells : ActionTask
{
    public TaskParameter<Int2[]> Cells { get; set; } = new();

    /// <summary>The slots of which only the basket is seen.</summary>
    public TaskParameter<Int2[]> Baskets { get; set; } = new();

    protected override void OnExecute()
    {
        RequireAgent<M3CellHoles>().SetHoles(Cells.Get(Blackboard)!, Baskets.Get(Blackboard) ?? []);
        EndAction();
    }
}
