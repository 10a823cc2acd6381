using Newtonsoft.Json.Linq;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Lets a weekly contest that began before it had milestones pay their rewards.</summary>
public sealed class FixSave490 : IFixSaveState
{
    private const string FixedVersion = "4.90.0";

    public SaveState Fix(SaveState saveState)
    {
        if (string.CompareOrdinal(saveState.CurrentGameVersion, FixedVersion) > 0)
            return saveState;
        var actions = saveState.LiveOpsActionsSave.LaunchedActionsSaveDataJsons;
        for (var i = 0; i < actions.Count; i++)
            actions[i] = ActionState.Change(actions[i], AllowMilestonesRewards);
        return saveState;
    }

    private static void AllowMilestonesRewards(JObject action)
    {
        if (action.SelectToken("ActionData.ActionId") is JValue { Value: "weekly_contest" }
            && action["ActionStateJson"] is JValue { Value: string state })
            action["ActionStateJson"] = ActionState.Change(state, contest => contest["CanGetMilestonesRewards"] = true);
    }
}
