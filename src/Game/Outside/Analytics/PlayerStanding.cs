/*
 * Gives analytics the texts that describe how the player stands: the pass, the quest streak, the
 * match-3 segment and the state of the save's sign-in. Nothing is kept here, so each read asks the
 * service behind it anew.
 */
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.QuestsStreak;
using Orvat.DeveVudodad.SaveSync;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.M3Segmentation;

namespace Orvat.HollinOfUsko.Analytics;

public sealed class PlayerStanding(IBattlePassAnalyticsDataProvider battlePass, IQuestStreak questStreak, IMatch3Segmentation segmentation, ISaveSyncModule saveSync)
    : IPlayerStanding
{
    public string GoldenPass => battlePass.GoldenPass;

    public string BpProgress => battlePass.BpProgress;

    public string QuestStreakLevel => questStreak.GetQuestStreakAnalyticsData();

    public string M3Segmentation => segmentation.GetMatch3SegmentationInfo();

    /// <summary>
    /// A state that isn't listed, one added to the enum later included, is told as "not_authed".
    /// </summary>
    public string AuthState => saveSync.State switch
    {
        SaveSyncState.Authed => "authed",
        SaveSyncState.AuthedSynced => "authed_synced",
        SaveSyncState.AuthedSyncedBadStorageVersion => "authed_synced_bad_storage_version",
        _ => "not_authed",
    };
}
