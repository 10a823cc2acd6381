using Engine.Graphs;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Match3;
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

    protected sealed override void OnExecute()
    {
        if (_sessionInfoModule.CurrentSessionInfo is { } session && session.rule.OrNone() is { } rule)
            Change(rule, session);
        EndAction();
    }

    protected abstract void Change(LevelRule rule, SessionInfo session);
}

/// <summary>Forbids the player something, or allows it again. Nothing stays forbidden when the lesson is over.</summary>
public abstract class FieldBlockersActionTask : LevelRuleActionTask
{
    [Inject] private TutorialModule _tutorialModule = null!;

    protected sealed override void Change(LevelRule rule, SessionInfo session)
    {
        _tutorialModule.OnLetGo(rule.SelectiveFieldBlockers.RemoveAll);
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

public sealed class RemoveAllDoubleTapBlockers : FieldBlockersActionTask
{
    protected override void Change(FieldBlockers blockers, SessionInfo session) => blockers.RemoveAllDoubleTapBlockers();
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

/// <summary>The field waits for the player's move.</summary>
public sealed class IsFieldWaiting : FrameworkConditionTask<IMatch3SessionInfoModule>
{
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;

    protected override bool OnCheck() =>
        _sessionInfoModule.CurrentSessionInfo?.rule.OrNone() is { Mode.CurrentValue: PlayingMode.Wait };
}

/// <summary>Lessons stay away.</summary>
public sealed class IsTutorialBlocked : FrameworkConditionTask<CutScenesModule>
{
    [Inject] private CutScenesModule _cutScenesModule = null!;

    protected override bool OnCheck() => _cutScenesModule.IsTutorialBlocked;
}

/// <summary>Neither a window nor anything on the field keeps the player from moving.</summary>
public sealed class IsPlayerFree : FrameworkConditionTask<IMatch3SessionInfoModule>
{
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;

    protected override bool OnCheck() => _sessionInfoModule.CurrentSessionInfo?.rule.OrNone() is { IsPlayerFree: true };
}

/// <summary>A level goes on, won or not.</summary>
public sealed class CheckM3IsPlaying : FrameworkConditionTask<IMatch3Module>
{
    [Inject] private IMatch3Module _match3Module = null!;

    protected override bool OnCheck() => _match3Module.IsPlaying;
}

/// <summary>Lets cells of the board be seen and touched through the shadow.</summary>
public sealed class OpenCells : ActionTask
{
    public TaskParameter<Int2[]> Cells { get; set; } = new();

    protected override void OnExecute()
    {
        RequireAgent<M3CellHoles>().SetHoles(Cells.Get(Blackboard)!);
        EndAction();
    }
}

/// <summary>The player is about to use a booster.</summary>
public sealed class IsBoosterChosen : FrameworkConditionTask<BaseMatch3SceneSubmodule>
{
    [Inject] private BaseMatch3SceneSubmodule _match3Scene = null!;

    protected override bool OnCheck() => _match3Scene.IsBoosterSelected;
}
