using Orvat.DeveVudodad.Nakama;
using Orvat.DeveVudodad.SaveSync;
using Orvat.Framework;
using Orvat.Framework.SystemMessages;

namespace Orvat.HollinOfUsko.DeleteAccount.Impl;

/// <summary>Whether the copy on the server can learn of it now. Says what is in the way.</summary>
internal static class DeletionConditions
{
    public static async Task<bool> AreMet(string tag, IServerReach serverReach, ISaveSyncModule saveSyncModule, ISystemMessages systemMessages)
    {
        if (serverReach.States.HasFlag(InternetStates.NotAvailableInternet))
        {
            Log.Info($"{tag}Internet is not available. Unable to read server saves");
            await systemMessages.ShowNoInternetConnection(needHidePreviousView: true);
            return false;
        }
        if (saveSyncModule.State == SaveSyncState.AuthedSynced)
            return true;
        Log.Info($"{tag}need to synchronize your saves. SaveSyncState : {saveSyncModule.State}");
        await systemMessages.ShowServerUnavailable();
        return false;
    }
}
