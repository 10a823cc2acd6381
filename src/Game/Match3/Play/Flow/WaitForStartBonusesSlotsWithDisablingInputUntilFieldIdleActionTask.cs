/*
 * Ends its action once the field rests and the spawner finds enough free slots for the bonuses
 * counted in OnExecute. Both the idle event and the check in OnUpdate lead to EndOrLetPlay, which
 * either ends the action or opens the input for a move. A successful swap closes the input again
 * until the next idle event. OnStop takes the handlers off and puts the input back as it was.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework.Graphs;
using Orvat.HollinOfUsko.WinStreak.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Until the field rests and has room for the bonuses of the start. The player may make room with moves, one at a time.</summary>
public sealed class WaitForStartBonusesSlotsWithDisablingInputUntilFieldIdleActionTask : FrameworkActionTask<Match3SceneSubmodule>
{
    [Inject] private Match3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] private ExtraBonusesSpawner _spawner = null!;
    [Inject] private Slots _slots = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    [Inject] private WinStreakStartBonuses _winStreakBonuses = null!;
    private int _bonusesToSpawnCount;
    private bool _wasInputEnabledBeforeExecution;
    /// <summary>
    /// True from a successful swap to the next idle event. Without it OnUpdate could find the field
    /// still at rest right after the swap and open the input for a second move.
    /// </summary>
    private bool _isMoveGoingOn;

    /// <summary>
    /// Without a session or a rule the comparison is null == false, which is false, so the field
    /// doesn't count as resting.
    /// </summary>
    private bool IsFieldAtRest =>
        _match3SceneSubmodule.IsFieldCreated && _sessionInfoModule.CurrentSessionInfo?.rule.OrNone()?.IsAnyActivityOnField() == false;

    private bool HasRoom => _spawner.GetFreeForSpawnAmuletsBonusesSlotsCount() >= _bonusesToSpawnCount;

    protected override void OnExecute()
    {
        _isMoveGoingOn = false;
        // Has to be read before the OnUpdate call below, which may already change it.
        _wasInputEnabledBeforeExecution = _slots.IsInputForAllSlotsEnabled;
        _bonusesToSpawnCount = _match3SceneSubmodule.GetAmuletsSpawnBonusesAmount() + _winStreakBonuses.Get().Count;
        _match3SceneSubmodule.OnFieldBecameIdle += OnFieldBecameIdle;
        _match3SceneSubmodule.OnSwapSuccess += OnSwapSuccess;
        OnUpdate();
    }

    /// <summary>The field may come to rest before anybody listens.</summary>
    protected override void OnUpdate()
    {
        if (!_isMoveGoingOn && IsFieldAtRest)
            EndOrLetPlay();
    }

    protected override void OnStop(bool isInterrupted)
    {
        _match3SceneSubmodule.OnFieldBecameIdle -= OnFieldBecameIdle;
        _match3SceneSubmodule.OnSwapSuccess -= OnSwapSuccess;
        _slots.IsInputForAllSlotsEnabled = _wasInputEnabledBeforeExecution;
    }

    private void OnFieldBecameIdle(ILevelSession? session)
    {
        _isMoveGoingOn = false;
        EndOrLetPlay();
    }

    private void OnSwapSuccess(Slot first, Slot second)
    {
        _isMoveGoingOn = true;
        _slots.IsInputForAllSlotsEnabled = false;
    }

    private void EndOrLetPlay()
    {
        if (HasRoom)
            EndAction();
        else
            _slots.IsInputForAllSlotsEnabled = true;
    }
}
