using Engine.Graphs;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework.Graphs;
using Orvat.Framework.Gui;
using Orvat.Framework.InputModule;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The field waits for the player's move.</summary>
public sealed class IsFieldWaiting : FrameworkConditionTask<IMatch3SessionInfoModule>
{
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;

    protected override bool OnCheck() =>
        _sessionInfoModule.CurrentSessionInfo?.rule.OrNone() is { Mode.CurrentValue: PlayingMode.Wait };
}

/// <summary>The level is lost or was left, though its board may still stand there.</summary>
public sealed class IsLevelLost : FrameworkConditionTask<IMatch3SessionInfoModule>
{
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;

    protected override bool OnCheck() =>
        _sessionInfoModule.CurrentSessionInfo?.rule.OrNone() is { Mode.CurrentValue: PlayingMode.YouLose };
}

/// <summary>Lessons stay away.</summary>
public sealed class IsTutorialBlocked : FrameworkConditionTask<CutScenesModule>
{
    [Inject] private CutScenesModule _cutScenesModule = null!;

    protected override bool OnCheck() => _cutScenesModule.IsTutorialBlocked;
}

/// <summary>Neither a window, nor the menu, nor anything on the field keeps the player from moving.</summary>
public sealed class IsPlayerFree : FrameworkConditionTask<IMatch3SessionInfoModule>
{
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;

    [Inject] private IInput _input = null!;

    protected override bool OnCheck() => _input.Focused.CurrentValue is null && _sessionInfoModule.CurrentSessionInfo?.rule.OrNone() is { IsPlayerFree: true };
}

/// <summary>A level goes on, won or not.</summary>
public sealed class CheckM3IsPlaying : FrameworkConditionTask<IMatch3Module>
{
    [Inject] private IMatch3Module _match3Module = null!;

    protected override bool OnCheck() => _match3Module.IsPlaying;
}

/// <summary>The board of the level stands.</summary>
public sealed class CheckM3FieldCreated : FrameworkConditionTask<IMatch3Scene>
{
    [Inject] private IMatch3Scene _match3Scene = null!;

    protected override bool OnCheck() => _match3Scene.IsFieldCreated;
}

/// <summary>A level is on its way.</summary>
public sealed class CheckM3IsLevelLoadingProcess : FrameworkConditionTask<IMatch3Module>
{
    [Inject] private IMatch3Module _match3Module = null!;

    protected override bool OnCheck() => _match3Module.IsLevelLoadingProcess;
}

/// <summary>The player is about to use a booster.</summary>
public sealed class IsBoosterChosen : FrameworkConditionTask<BaseMatch3SceneSubmodule>
{
    [Inject] private BaseMatch3SceneSubmodule _match3Scene = null!;

    protected override bool OnCheck() => _match3Scene.IsBoosterSelected;
}

/// <summary>The player tries the level again, and was nowhere else since.</summary>
public sealed class IsLevelTriedAgain : ConditionTask
{
    protected override bool OnCheck() => RequireAgent<LevelFlow>().IsTriedAgain;
}

/// <summary>Something has happened in the level since the graph began to wait for it.</summary>
public abstract class MomentConditionTask : FrameworkConditionTask<BaseMatch3SceneSubmodule>
{
    private bool _hasCome;

    [Inject]
    protected BaseMatch3SceneSubmodule Match3 { get; private set; } = null!;

    protected sealed override bool OnCheck() => _hasCome;

    protected sealed override void OnEnable()
    {
        _hasCome = false;
        Listen();
    }

    protected sealed override void OnDisable() => StopListening();

    protected abstract void Listen();

    protected abstract void StopListening();

    protected void Come() => _hasCome = true;
}

/// <summary>The player has all that the level asked for.</summary>
public sealed class IsAllTargetsReached : MomentConditionTask
{
    protected override void Listen() => Match3.OnAllTargetsIsReached += Come;

    protected override void StopListening() => Match3.OnAllTargetsIsReached -= Come;
}

/// <summary>Chips match.</summary>
public sealed class CheckBlowOnEnable : MomentConditionTask
{
    protected override void Listen() => Match3.OnBeforeExplodeSolution += Come;

    protected override void StopListening() => Match3.OnBeforeExplodeSolution -= Come;

    private void Come(Solution solution) => Come();
}

/// <summary>The player swaps what a lesson asks for.</summary>
public sealed class IsMoveMade : MomentConditionTask
{
    public TaskParameter<Int2> From { get; set; } = new();

    public TaskParameter<Int2> To { get; set; } = new();

    protected override void Listen() => Match3.OnSwapSuccess += Come;

    protected override void StopListening() => Match3.OnSwapSuccess -= Come;

    private void Come(Slot first, Slot second)
    {
        var (from, to) = (From.Get(Blackboard), To.Get(Blackboard));
        if ((first.position == from && second.position == to) || (first.position == to && second.position == from))
            Come();
    }
}

/// <summary>A bonus goes off.</summary>
public sealed class CheckBombExplode : MomentConditionTask
{
    protected override void Listen() => Match3.OnBombExplode += Come;

    protected override void StopListening() => Match3.OnBombExplode -= Come;

    private void Come(Vector2 position, object source) => Come();
}

/// <summary>A rainbow ball goes off.</summary>
public sealed class CheckNodeBombExplode : MomentConditionTask
{
    protected override void Listen() => Match3.OnSlotContentDestroyedEffectStarted += Come;

    protected override void StopListening() => Match3.OnSlotContentDestroyedEffectStarted -= Come;

    private void Come(BaseSlotContent content, HitInfo hit)
    {
        if (content is NodeBomb)
            Come();
    }
}

/// <summary>All has come to rest.</summary>
public sealed class CheckFieldBecameIdle : MomentConditionTask
{
    protected override void Listen() => Match3.OnFieldBecameIdle += Come;

    protected override void StopListening() => Match3.OnFieldBecameIdle -= Come;

    private void Come(ILevelSession? session) => Come();
}

/// <summary>The player touches the board.</summary>
public sealed class CheckM3ObjectTouchOnEnable : MomentConditionTask
{
    protected override void Listen() => Match3.OnSlotTap += Come;

    protected override void StopListening() => Match3.OnSlotTap -= Come;

    private void Come(Slot slot) => Come();
}

/// <summary>The player clicks a piece and then its neighbour, as if that swapped them.</summary>
public sealed class AreNeighboursClicked : MomentConditionTask
{
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;

    private Slot? _clicked;

    protected override void Listen()
    {
        // The first click may have ended a lesson.
        _clicked = _sessionInfoModule.CurrentSessionInfo?.rule.OrNone()?.ClickedSlot;
        Match3.OnSlotPress += Come;
    }

    protected override void StopListening() => Match3.OnSlotPress -= Come;

    private void Come(Slot slot)
    {
        if (_clicked is { Chip: not null } && slot.Chip is not null && _clicked.position.FourSideDistanceTo(slot.position) == 1)
            Come();
        _clicked = slot;
    }
}

/// <summary>The praise for a won level is over, and what happens next on the board can be seen.</summary>
public sealed class IsLevelCompletePopupHided : FrameworkConditionTask<IMatch3SessionInfoModule>
{
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;

    protected override bool OnCheck() => _sessionInfoModule.CurrentSessionInfo?.rule.OrNone() is { IsLevelCompletePopupHided: true };
}

/// <summary>The moves run out faster than the goals.</summary>
public sealed class IsGoingBadly : FrameworkConditionTask<IMatch3Module>
{
    /// <summary>Before that nobody can tell.</summary>
    private const float ShareOfMoves = 0.5f;

    [Inject] private IMatch3Module _match3Module = null!;

    /// <summary>How much more of the moves is gone than of the goals.</summary>
    public float ShareBehind { get; set; } = 0.25f;

    protected override bool OnCheck()
    {
        if (_match3Module.LevelSession.Value is not { Goals.Length: > 0 } session)
            return false;
        var spent = 1 - session.Moves.CurrentValue / (float)session.LevelData.TotalMoves;
        var reached = session.Goals.Average(goal => goal.IsComplete.CurrentValue ? 1 : Math.Max(0, goal.Counter.CurrentValue) / (float)Math.Max(1, goal.LevelGoal.Total));
        return spent >= ShareOfMoves && reached < spent - ShareBehind;
    }
}

/// <summary>It is the player's turn, and has been for a while.</summary>
public sealed class IsPlayerThinking : FrameworkConditionTask<IMatch3SessionInfoModule>
{
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    private double _since;

    public float Seconds { get; set; }

    protected override void OnEnable() => _since = GameTime.Scaled.Now;

    protected override bool OnCheck()
    {
        if (_sessionInfoModule.CurrentSessionInfo?.rule.OrNone() is not { Mode.CurrentValue: PlayingMode.Wait, IsPlayerFree: true })
            _since = GameTime.Scaled.Now;
        return GameTime.Scaled.Now - _since >= Seconds;
    }
}

/// <summary>The boosters have come, gone, or are on their way.</summary>
public sealed class WaitBoosterPanelState : FrameworkConditionTask<Match3SceneSubmodule>
{
    [Inject] private Match3SceneSubmodule _scene = null!;

    public ViewState TargetState { get; set; }

    protected override bool OnCheck() => _scene.BoosterPanel?.State.CurrentValue == TargetState;
}
