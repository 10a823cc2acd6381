using Orvat.DeveVudodad.Nakama;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.SaveSync.Impl;

/// <summary>The save here and the copy on the server were not joined.</summary>
/// <param name="Type">Why.</param>
public sealed record OnSyncPostponedSignal(string Type);

/// <summary>The copy on the server was of no use.</summary>
public sealed record OnSyncErrorSignal(string Id, string RemoteUserId, int RemoteLevelPassed, string Type);

/// <summary>One of the two games was chosen.</summary>
/// <param name="Time">In milliseconds.</param>
public sealed record OnSyncSuccessSignal(string Id, string SaveGuidOld, string Result, long Time, string NakamaId, int RemoteLevelPassed);

/// <summary>The game begins anew, to go on from the copy on the server.</summary>
public sealed record ModulesReloadingSignal;

[Event("modules_reloading", Firebase = "")]
public sealed record ModulesReloading : EventData;

[Event("sync_postponed", Firebase = "type", Forced = true)]
public sealed record SyncPostponed(string Type) : EventData;

[Event("sync_error", Firebase = "operation_id remote_user_id remote_level_passed type")]
public sealed record SyncError(
    Guid OperationId, Guid RemoteUserId, int RemoteLevelPassed, [OneOf("SaveDownloadError", "SaveStructureError", "VersionError")] string Type) : EventData;

[Event("sync_success", Firebase = "operation_id save_guid_old result time nakama_id remote_level_passed",
    FirebaseAtStart = "operation_id save_guid_old result remote_level_passed time nakama_id")]
public sealed record SyncSuccess(
    Guid OperationId, Guid SaveGuidOld, int RemoteLevelPassed, Guid NakamaId, [OneOf("SaveMerged", "UseLocalProgress", "UseRemoteProgress")] string Result, float Time,
    [FirebaseOnly, Key("time")] long WholeTime) : EventData;

/// <summary>Tells how one read of the copy ended.</summary>
public sealed class SaveSyncAnalytics(ISaveStateProvider saveStateProvider, INakamaModule nakamaModule, SignalBus signalBus)
{
    private readonly string _operationId = $"{Guid.NewGuid()}";
    private readonly double _start = GameTime.Scaled.Now;

    public void FireError(string type, string remoteUserId = "", int remoteLevelPassed = 0) =>
        signalBus.Fire(new OnSyncErrorSignal(_operationId, remoteUserId, remoteLevelPassed, type));

    public void FireSuccess(string result, int remoteLevelPassed) => signalBus.Fire(new OnSyncSuccessSignal(
        _operationId, saveStateProvider.GetSave().Analytics.SaveGuid, result, (long)((GameTime.Scaled.Now - _start) * 1000), nakamaModule.Account.UserId, remoteLevelPassed));
}

public static class SaveSyncEvents
{
    public static void BindSaveSyncEvents(this Container container)
    {
        container.BindEvent<ModulesReloadingSignal>(_ => new ModulesReloading());
        container.BindEvent<OnSyncPostponedSignal>(signal => new SyncPostponed(signal.Type));
        container.BindEvent<OnSyncErrorSignal>(signal => new SyncError(
            Guid.Parse(signal.Id), AnalyticsUtils.ToGuid(signal.RemoteUserId), signal.RemoteLevelPassed, signal.Type));
        container.BindEvent<OnSyncSuccessSignal>(signal => new SyncSuccess(
            Guid.Parse(signal.Id), AnalyticsUtils.ToGuid(signal.SaveGuidOld), signal.RemoteLevelPassed, AnalyticsUtils.ToGuid(signal.NakamaId), signal.Result, signal.Time, signal.Time));
    }
}
