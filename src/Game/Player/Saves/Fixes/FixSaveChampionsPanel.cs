using Orvat.DeveVudodad.LiveOps;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Moves the icon of the daily tournament to where its panel is now.</summary>
public sealed class FixSaveChampionsPanel : IFixSaveState
{
    public SaveState Fix(SaveState saveState)
    {
        var save = saveState.LiveOpsActionsSave;
        if (save.GetLaunchedActionsSaveData().Exists(IsDailyTournament))
        {
            save.ChangeLaunchedActions(action =>
            {
                if (IsDailyTournament(action))
                    action.ActionData = action.ActionData with { HudLocation = ActionHudLocation.BottomLeft };
            });
        }
        return saveState;
    }

    private static bool IsDailyTournament(LiveOpsActionLaunchData action) => action.ActionData.ActionType == "daily_tournament";
}
