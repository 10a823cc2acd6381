using Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class LavaQuestSave : ILavaQuestSave, ISavesPart
{
    public void ClearSave()
    {
        ClearLostQuestData();
        IsPlayerLose = false;
        IsRewardReached = false;
        IsRewardGiven = false;
        IsStarted = false;
        CooldownEndTicks = 0;
        SessionAnalyticsId = "";
        AttemptNumber = 0;
    }

    public void ClearLostQuestData()
    {
        Progress = 0;
        PlayedOtherPlayersAvatars.Clear();
        VisiblePlayersCount = 0;
    }

    public IEnumerable<string> GetPlayedOtherPlayersAvatars() => [.. PlayedOtherPlayersAvatars];

    public void SetPlayedOtherPlayersAvatars(IEnumerable<string> avatars) => PlayedOtherPlayersAvatars.ReplaceWith(avatars);
}
