using Orvat.Framework;
using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.DeveVudodad.SaveSync.Impl;

/// <summary>Of two games the one that is further goes on.</summary>
public sealed partial class SaveSyncModule
{
    /// <summary>Saves before it lack parts that cannot be made up for.</summary>
    private const int OldestReadableSave = 5;
    private const string LocalProgress = "UseLocalProgress";

    private bool? _forceSelectionRemote;

    public void ForceSelectionLocalSave() => _forceSelectionRemote = false;

    public void ForceSelectionRemoteSave() => _forceSelectionRemote = true;

    public async Task SaveSyncAsync(CancellationToken cancellation = default)
    {
        WriteLine("SaveSyncAsync: Starting save synchronization");
        _state = SaveSyncState.Authed;
        if (!IsEnabled || IsServerOutOfReach)
            return;
        var analytics = new SaveSyncAnalytics(_saveStateProvider, _nakamaModule, _signalBus);
        var read = await ReadStorageObjectsAsync(cancellation);
        cancellation.ThrowIfCancellationRequested();
        WriteLine(read.Message);
        if (read.Failure)
        {
            analytics.FireError("SaveDownloadError");
            return;
        }
        if (read.Data is null)
        {
            _state = SaveSyncState.AuthedSynced;
            analytics.FireSuccess(LocalProgress, 0);
            return;
        }
        if (ReadCopy(read.Data, analytics) is not { } remote)
            return;
        if (remote.DeleteAccountSave.IsActiveRecord && _saveStateProvider.GetSave().QuestState.CompletedQuestCounter < 1 && !_localCopies.WasAccountLeft)
        {
            // Once in a row: if the server keeps the account, the game must not begin anew for ever.
            _localCopies.WasAccountLeft = true;
            await _nakamaModule.DeleteAccountAsync(cancellation);
            Reboot();
            return;
        }
        _localCopies.WasAccountLeft = false;
        var levels = LevelsPassed(remote);
        analytics.FireSuccess(Choose(_saveStateProvider.GetSave(), remote), levels);
        _state = SaveSyncState.AuthedSynced;
    }

    private static int LevelsPassed(SaveState save) => Math.Max(save.Analytics.LevelPassed, save.GameProgress.CurrentGameStage - 1);

    private string Choose(SaveState local, SaveState remote)
    {
        var isRemoteFurther = _forceSelectionRemote ?? Compare(local, remote) < 0;
        var result = isRemoteFurther ? "UseRemoteProgress" : LocalProgress;
        WriteLine($"SelectState: levels {LevelsPassed(local)} here, {LevelsPassed(remote)} on the server: {result}");
        WriteLine($"SelectState: parts that differ: {string.Join(", ", CompareExtensions.GetDiff(local, remote).Select(difference => difference.Property))}");
        if (LevelsPassed(local) > 0 && HoldsMore(remote, local))
            OnPlayedElsewhere?.Invoke();
        if (isRemoteFurther)
        {
            _localCopies.Keep(local);
            _saveStateProvider.MakeCurrent(remote);
        }
        _postSyncActions.Execute(local, remote, isUsedLocalSave: !isRemoteFurther);
        // With what the actions brought over from the game that it takes the place of.
        if (isRemoteFurther)
            _saveStateProvider.Save(remote);
        return result;
    }

    private static int Compare(SaveState local, SaveState remote) =>
        (LevelsPassed(local), local.ChampionsTournamentSave.Scores, local.GameProgress.LastSaveTime)
            .CompareTo((LevelsPassed(remote), remote.ChampionsTournamentSave.Scores, remote.GameProgress.LastSaveTime));

    /// <summary>Whether something would be lost if the other game took its place.</summary>
    private static bool HoldsMore(SaveState save, SaveState other)
    {
        var known = other.InApp.PurchasesLog.Select(purchase => purchase.PurchaseDate).ToHashSet();
        return Compare(other, save) < 0 || save.InApp.PurchasesLog.Any(purchase => !known.Contains(purchase.PurchaseDate));
    }

    /// <summary>Nobody knows what a copy without a readable version holds.</summary>
    private static bool IsVersionSupported(string version)
    {
        try
        {
            return GameVersion.Parse(Device.ApplicationVersion) >= GameVersion.Parse(version);
        }
        catch (ArgumentException exception)
        {
            Log.Exception(new InvalidDataException($"{Tag}Can't compare versions: {Device.ApplicationVersion} here, '{version}' on the server", exception));
            return false;
        }
    }

    /// <summary>Null if this game can't go on with the copy: a bad one never takes the place of a good game.</summary>
    private SaveState? ReadCopy(string text, SaveSyncAnalytics? analytics = null)
    {
        try
        {
            var copy = Parser.Parse<SaveState>(text);
            if (!IsVersionSupported(copy.CurrentGameVersion))
            {
                WriteLine($"The version is not supported: {copy.CurrentGameVersion}");
                analytics?.FireError("VersionError", copy.UserSave?.UserId ?? "", copy.Analytics is null ? 0 : copy.Analytics.LevelPassed);
                return null;
            }
            _saveStateProvider.FixSaveStateChanges(copy);
            if (copy.IsValid && copy.SaveVersion >= OldestReadableSave)
                return copy;
            Log.Error($"{Tag}The copy on the server lacks parts");
            analytics?.FireError("SaveStructureError");
            return null;
        }
        catch (Exception exception) when (exception is IOException or ArgumentException or InvalidOperationException or FormatException)
        {
            Log.Exception(new InvalidDataException($"{Tag}Can't parse SaveState. {exception.Message}", exception));
            analytics?.FireError("SaveStructureError");
            return null;
        }
    }

    /// <summary>The start's own choice was not made. If the copy is ahead, a new start makes it.</summary>
    private async Task TrySaveSyncAsync(CancellationToken cancellation)
    {
        if (IsServerOutOfReach || !IsEnabled)
            return;
        _signalBus.Fire(new OnSyncPostponedSignal("no_authorisation"));
        if (await IsCopyAheadAsync(cancellation) != true)
            return;
        // The server may take its time, and the player didn't wait for it.
        await Wait.While(() => _scenes.IsLoading, cancellation);
        if (MayReboot)
            Reboot();
    }

    /// <summary>Null if nobody can tell. If it isn't, this game may take its place from now on.</summary>
    private async Task<bool?> IsCopyAheadAsync(CancellationToken cancellation)
    {
        var read = await ReadStorageObjectsAsync(cancellation);
        if (cancellation.IsCancellationRequested || read.Failure)
            return null;
        if (read.Data is not null)
        {
            if (ReadCopy(read.Data) is not { } remote)
            {
                _storageObjectVersion = STORAGE_OBJECT_VERSION_DEFAULT;
                return null;
            }
            if (HoldsMore(remote, _saveStateProvider.GetSave()))
                return true;
        }
        _state = SaveSyncState.AuthedSynced;
        return false;
    }
}
