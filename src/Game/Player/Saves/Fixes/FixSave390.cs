using Google.Protobuf.Collections;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Lets every kind of action remember in the same place that its icon was shown, and drops counters that count nothing.</summary>
public sealed class FixSave390 : IFixSaveState
{
    private const string WasHudShown = "WasHudShowedFirstTime";

    public SaveState Fix(SaveState saveState)
    {
        saveState.LiveOpsActionsSave.ChangeLaunchedActions(action =>
        {
            if (action.ActionData.ActionType == "chain_offer" && ActionState.TryRead(action.ActionStateJson, out var state))
            {
                action.ActionBaseStateJson =
                    ActionState.Change(action.ActionBaseStateJson, baseState => baseState[WasHudShown] = state.IsTrue(WasHudShown));
            }
        });
        RemoveZeros(saveState.GameProgress.FailsCountByLevelName);
        RemoveZeros(saveState.HotOffersSave.ExtraMovesByLevelName);
        RemoveZeros(saveState.HotOffersSave.FailsCountOnPurchaseLastExtraMovesOffersForLevel);
        return saveState;
    }

    private static void RemoveZeros(MapField<string, int> counters)
    {
        foreach (var level in counters.Where(counter => counter.Value == 0).Select(counter => counter.Key).ToArray())
            counters.Remove(level);
    }
}
