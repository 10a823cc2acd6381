using Orvat.DeveVudodad.LiveOps;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Puts the icons of events to the left and those of offers to the right, and lets players without a face get one.</summary>
public sealed class FixSave475 : IFixSaveState
{
    private const int FirstTournamentStartLevel = 58;

    public SaveState Fix(SaveState saveState)
    {
        saveState.LiveOpsActionsSave.ChangeLaunchedActions(action => action.ActionData = action.ActionData with
        {
            HudLocation = action.ActionData.IsEvent ? ActionHudLocation.MiddleLeft : ActionHudLocation.MiddleRight,
        });
        if (saveState.GameProgress.CurrentGameStage >= FirstTournamentStartLevel && saveState.UserProfileSave.AvatarUrl.Length == 0)
            saveState.UserProfileSave.NeedOverrideEmptyAvatar = true;
        return saveState;
    }
}
