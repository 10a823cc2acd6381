using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Puts what the running actions remember into the save.</summary>
public sealed class LiveOpsActionsSaver(ISaveStateProvider saveStateProvider, LiveOpsActionsLauncher liveOpsActionsLauncher)
    : ILiveOpsActionsSaver, IInitializable, IDisposable
{
    public void Initialize() => saveStateProvider.OnStartSave += SyncLiveOpsActionsSave;

    public void Dispose() => saveStateProvider.OnStartSave -= SyncLiveOpsActionsSave;

    /// <summary>Before it is decided whether anything has changed.</summary>
    public void OnBeforeSave() => SyncLiveOpsActionsSave(saveStateProvider.GetSave());

    public void SyncLiveOpsActionsSave(SaveState saveState)
    {
        // Until all of them run again, the save knows more than the launcher.
        if (!liveOpsActionsLauncher.IsInitialized)
            return;
        var save = saveState.LiveOpsActionsSave;
        save.ResetLaunchedActionsSaveData(
        [
            .. liveOpsActionsLauncher.LaunchedActions.Select(action => GetLaunchData(action, save)).OfType<LiveOpsActionLaunchData>(),
            .. liveOpsActionsLauncher.UnknownActions,
        ]);
    }

    /// <summary>Of an action that fails, what it said last stays.</summary>
    private static LiveOpsActionLaunchData? GetLaunchData(BaseLiveOpsAction action, LiveOpsActionsSave save)
    {
        try
        {
            return action.GetSaveData();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return save.GetLaunchedActionsSaveData().Find(launchData => launchData.ActionBaseStateJson.Contains(action.Guid));
        }
    }
}
