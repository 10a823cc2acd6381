using Orvat.Framework.Notifications;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.DeveVudodad.SaveSync.Impl;

/// <summary>Takes over into the chosen game what must not be lost with the other.</summary>
public interface IPostSyncActions
{
    void Execute(SaveState localState, SaveState remoteState, bool isUsedLocalSave);
}

public interface ISyncAction
{
    void Execute(SaveState localState, SaveState remoteState, bool isUsedLocalSave);
}

public sealed class PostSyncActions(List<ISyncAction> actions) : IPostSyncActions
{
    /// <summary>One that fails costs neither the others nor the start.</summary>
    public void Execute(SaveState localState, SaveState remoteState, bool isUsedLocalSave)
    {
        foreach (var action in actions)
            Guarded.Run(() => action.Execute(localState, remoteState, isUsedLocalSave));
    }
}

/// <summary>A wish to have the account deleted holds wherever it was made.</summary>
public sealed class DeleteAccountSyncAction : ISyncAction
{
    public void Execute(SaveState localState, SaveState remoteState, bool isUsedLocalSave)
    {
        var (chosen, other) = isUsedLocalSave ? (localState, remoteState) : (remoteState, localState);
        foreach (var record in other.DeleteAccountSave.Records)
        {
            if (chosen.DeleteAccountSave.Records.FirstOrDefault(known => known.Date.Equals(record.Date)) is not { } known)
                chosen.DeleteAccountSave.Add(record.Clone());
            else
                // Nobody takes back that they have changed their mind.
                known.IsCanceled |= record.IsCanceled;
        }
    }
}

/// <summary>The run that goes on is this one.</summary>
public sealed class SessionGuidSyncAction : ISyncAction
{
    public void Execute(SaveState localState, SaveState remoteState, bool isUsedLocalSave)
    {
        if (isUsedLocalSave)
            return;
        remoteState.Analytics.CurrentSessionGuid = localState.Analytics.CurrentSessionGuid;
        remoteState.Analytics.CurrentSessionTime = localState.Analytics.CurrentSessionTime;
        remoteState.Analytics.SessionsCount++;
    }
}

public sealed class PushNotificationsPermissionSyncAction(INativeNotificationsPermissionService permission) : ISyncAction
{
    public void Execute(SaveState localState, SaveState remoteState, bool isUsedLocalSave) =>
        (isUsedLocalSave ? localState : remoteState).PushNotificationsSave.IsEnabled = permission.IsPermissionGranted();
}
