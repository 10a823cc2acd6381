using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Keeps of the running actions only the battle pass, and moves what is known of the last one.</summary>
public sealed class FixSave350 : IFixSaveState
{
    private const string BattlePassActionType = "battle_pass";

    public SaveState Fix(SaveState saveState)
    {
        var save = saveState.LiveOpsActionsSave;
        var battlePass = save.GetLaunchedActionsSaveData().Find(action => action.ActionData.ActionType == BattlePassActionType);
        save.ResetLaunchedActionsSaveData(battlePass is null ? [] : [battlePass]);

        var start = save.LastFinishedEventsStartDate.GetValueOrDefault(BattlePassActionType);
        var finish = save.LastFinishedEventsFinishDate.GetValueOrDefault(BattlePassActionType);
        save.WasBattlePassTutorialShown = save.LastFinishedEventsFinishDate.ContainsKey(BattlePassActionType)
            || (battlePass is not null && ActionState.TryRead(battlePass.ActionStateJson, out var state) && state.IsTrue("WasTutorialShown"));
        if (start != 0 && finish != 0)
        {
            save.LastFinishedActionsLifetimeData[BattlePassActionType] =
                new ActionsLifeTimeData { ActionsLifetime = { new ActionLifeTimeData { StartTicks = start, FinishTicks = finish } } };
        }
        save.LastFinishedEventsStartDate.Clear();
        save.LastFinishedEventsFinishDate.Clear();
        return saveState;
    }
}
