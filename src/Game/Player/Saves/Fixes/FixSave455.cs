using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Marks the purchases of an action as ready if it has begun: with its timer, or with its window.</summary>
public sealed class FixSave455 : IFixSaveState
{
    public SaveState Fix(SaveState saveState)
    {
        saveState.LiveOpsActionsSave.ChangeLaunchedActions(action =>
        {
            var sign = action.ActionData.ActionType == "battle_pass" ? "WasTimerStartedFirstTime" : "WasWindowShowedFirstTime";
            action.ActionBaseStateJson =
                ActionState.Change(action.ActionBaseStateJson, state => state["IsPurchasesInitialized"] = state.IsTrue(sign));
        });
        return saveState;
    }
}
