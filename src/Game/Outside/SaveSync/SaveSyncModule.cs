using Google.Protobuf;
using Nakama;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Nakama;
using Orvat.Framework;
using Orvat.Framework.Saves;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.SaveSync.Impl;

/// <summary>
/// Writes the game beside its file to the server too, where the player's other computers find it. Nothing is written there before the copy was read, and
/// nothing over what another computer wrote meanwhile.
/// </summary>
public sealed partial class SaveSyncModule : ISaveSyncModule, ISaveSyncModuleForceSelect, IDisposable
{
    private const string Tag = "#SaveSyncModule# ";
    private const string SAVE_COLLECTION = "saves";
    private const string SAVE_KEY = "savegame";

    /// <summary>Nothing was read yet, so nothing may be written.</summary>
    private const string STORAGE_OBJECT_VERSION_DEFAULT = "*";

    private const string OnlyIfThereIsNone = "*";

    private static readonly JsonParser Parser = new(JsonParser.Settings.Default.WithIgnoreUnknownFields(true));

    private readonly ISaveStateProvider _saveStateProvider;
    private readonly INakamaModule _nakamaModule;
    private readonly INakamaRemoteConfig _serverConfig;
    private readonly IServerReach _serverReach;
    private readonly ISaveSyncConfig _config;
    private readonly IScenes _scenes;
    private readonly SignalBus _signalBus;
    private readonly ICommonMatch3Config _match3Config;
    private readonly LocalCopies _localCopies;
    private readonly IPostSyncActions _postSyncActions;
    private readonly DelayedSaveWriter _writer;
    private CancellationTokenSource _reSync = new();
    private string? _storageObjectVersion = STORAGE_OBJECT_VERSION_DEFAULT;
    private bool _isEnabled = true;
    private bool _isWriting;
    private SaveSyncState _state;

    public SaveSyncModule(
        ISaveStateProvider saveStateProvider, INakamaModule nakamaModule, INakamaRemoteConfig serverConfig, IServerReach serverReach, ISaveSyncConfig config,
        IScenes scenes, SignalBus signalBus, ICommonMatch3Config match3Config, LocalCopies localCopies, IPostSyncActions postSyncActions)
    {
        (_saveStateProvider, _nakamaModule, _serverConfig, _serverReach, _config) = (saveStateProvider, nakamaModule, serverConfig, serverReach, config);
        (_scenes, _signalBus, _match3Config, _localCopies, _postSyncActions) = (scenes, signalBus, match3Config, localCopies, postSyncActions);
        _writer = new DelayedSaveWriter(config, TryWriteStorageObjectAsync);
        ApplicationEvents.FocusChanged += OnApplicationFocus;
    }

    public event Action<bool>? OnSendSave;

    public event Action? OnPlayedElsewhere;

    /// <summary>A copy on the game's own server would lie on the same disc, and the game of a player who left must not reach the account of the next.</summary>
    public bool IsEnabled
    {
        get => _isEnabled && _config.IsEnabled && _serverConfig.IsServerShared() && !_saveStateProvider.IsWritingStopped;
        set => _isEnabled = value;
    }

    public SaveSyncState State => _state = _state == SaveSyncState.NotAuthed && _nakamaModule.IsAuthenticated ? SaveSyncState.Authed : _state;

    private bool IsServerOutOfReach => _serverReach.States.HasFlag(InternetStates.NotAvailableInternet);

    /// <summary>Nobody is taken out of a level.</summary>
    private bool MayReboot => IsEnabled && !IsAccountBeingDeleted && _scenes.CurrentSceneData != _match3Config.Match3SceneLoadData.SceneData;

    private bool IsAccountBeingDeleted => _saveStateProvider.DeleteAccountSave.IsActiveRecord;

    public void Dispose()
    {
        ApplicationEvents.FocusChanged -= OnApplicationFocus;
        _writer.Dispose();
        _reSync.Cancel();
    }

    public void OnGetSaveSignalHandler(SaveSignal signal)
    {
        if (!IsEnabled)
        {
            // Whoever wants to leave waits for the answer.
            if (signal.SaveTrigger == SaveTrigger.DeleteAccount)
                OnSendSave?.Invoke(false);
            return;
        }
        switch (signal.SaveTrigger)
        {
            case SaveTrigger.DeleteAccount:
                _writer.ForceSave();
                break;
            // On a desktop that is how every game ends.
            case SaveTrigger.ApplicationQuit or SaveTrigger.M3SessionEnd or SaveTrigger.Purchase when !IsAccountBeingDeleted:
            case SaveTrigger.ApplicationUnfocus when !IsAccountBeingDeleted && _config.IsSaveSyncOnUnFocusEnabled:
                _writer.ForceSave();
                break;
            case SaveTrigger.FinishedEvent when !IsAccountBeingDeleted:
                _writer.StartDelayedSave();
                break;
        }
    }

    /// <summary>The server may have been away when the game started, and come back since.</summary>
    public async Task CatchUpAsync()
    {
        if (!IsEnabled)
            return;
        await _nakamaModule.AuthenticateAsync();
        OnApplicationFocus(isFocused: true);
    }

    public async Task ResetServerSave(CancellationToken cancellation = default)
    {
        if (IsServerOutOfReach || State == SaveSyncState.NotAuthed)
            return;
        var result = await WriteStorageObjectsAsync(Write(_saveStateProvider.GetDefaultSave()), cancellation);
        WriteLine($"ResetServerSave: Server save reset completed, Message = {result.Message}");
    }

    private static string Write(SaveState save) => Google.Protobuf.JsonFormatter.Default.Format(save);

    private static void WriteLine(string message) => Log.Info($"{Tag}{message}");

    private async Task<Result<string?>> ReadStorageObjectsAsync(CancellationToken cancellation)
    {
        // Without an account the question would be for nobody's save, and the answer "none". A server that was away at the login may tell it now.
        if (!_nakamaModule.Account.Exist && (await _nakamaModule.ClientApi.GetAccountAsync(cancellation)).Failure)
            return new ErrorResult<string?>("Failed read save from server : there is no account");
        var result = await _nakamaModule.ClientApi.ReadStorageObjectsAsync(
            new StorageObjectId { Collection = SAVE_COLLECTION, Key = SAVE_KEY, UserId = _nakamaModule.Account.UserId }, cancellation);
        WriteLine(result.Message);
        if (result.Failure)
            return new ErrorResult<string?>($"Failed read save from server : {result.Message}");
        var copy = result.Data.Objects.FirstOrDefault();
        _storageObjectVersion = copy?.Version;
        return copy is null
            ? new SuccessResult<string?>("There is no save on server", null)
            : new SuccessResult<string?>("Success read save from server", copy.Value);
    }

    private async Task<Result<IApiStorageObjectAcks>> WriteStorageObjectsAsync(string text, CancellationToken cancellation)
    {
        // Where there was none, another computer may have written one since.
        var result = await _nakamaModule.ClientApi.WriteStorageObjectsAsync(
            new WriteStorageObject { Collection = SAVE_COLLECTION, Key = SAVE_KEY, Value = text, Version = _storageObjectVersion ?? OnlyIfThereIsNone, PermissionRead = 1, PermissionWrite = 1 },
            cancellation);
        WriteLine(result.Message);
        if (result.Success)
            _storageObjectVersion = result.Data.Acks.First().Version;
        else if (result is VersionCheckFailedResult<IApiStorageObjectAcks>)
            _state = SaveSyncState.AuthedSyncedBadStorageVersion;
        return result;
    }

    private async Task TryWriteStorageObjectAsync(CancellationToken cancellation)
    {
        var why = !IsEnabled ? "Module is disabled"
            : IsServerOutOfReach ? "Network reachability check failed"
            : State is not (SaveSyncState.AuthedSynced or SaveSyncState.Authed) ? $"Invalid state ({State}), exp {SaveSyncState.AuthedSynced}"
            : !_nakamaModule.IsAuthenticated ? "User is not authorized"
            // Until the start is over the game doesn't say which version it is of, and nobody could read it.
            : _saveStateProvider.GetSave().CurrentGameVersion.Length == 0 ? "The start is not over"
            : _saveStateProvider.IsHeld ? "Something is half done"
            : _isWriting ? "Previous write request is still in progress, skipping"
            : null;
        if (why is not null)
        {
            WriteLine($"{nameof(TryWriteStorageObjectAsync)}: {why}");
            OnSendSave?.Invoke(false);
            return;
        }
        _isWriting = true;
        var isWritten = false;
        try
        {
            // Who signed in late has not looked yet.
            if (State == SaveSyncState.AuthedSynced || await IsCopyAheadAsync(cancellation) == false && IsEnabled)
                isWritten = await WriteSaveAsync(cancellation);
        }
        finally
        {
            _isWriting = false;
            OnSendSave?.Invoke(isWritten);
        }
    }

    private async Task<bool> WriteSaveAsync(CancellationToken cancellation)
    {
        // What the server gets lies on the disc as well.
        var save = _saveStateProvider.GetSave();
        _saveStateProvider.Save(save);
        var text = Write(save);
        var result = await WriteStorageObjectsAsync(text, cancellation);
        // The copy may be this game's own, whose answer was lost, or an older one that the server went back to.
        if (result is VersionCheckFailedResult<IApiStorageObjectAcks> && await IsCopyAheadAsync(cancellation) == false && IsEnabled)
            result = await WriteStorageObjectsAsync(text, cancellation);
        return result.Success;
    }

    private void OnApplicationFocus(bool isFocused)
    {
        if (!isFocused || !MayReboot)
            return;
        if (State == SaveSyncState.AuthedSyncedBadStorageVersion && _config.IsBadStorageVersionOnFocusEnabled)
        {
            _signalBus.Fire(new OnSyncPostponedSignal("multiple_devices"));
            Reboot();
        }
        else if (State == SaveSyncState.Authed && _config.IsSaveSyncOnFocusEnabled)
        {
            _reSync.Cancel();
            _reSync = new CancellationTokenSource();
            TrySaveSyncAsync(_reSync.Token).Forget();
        }
    }

    private void Reboot()
    {
        WriteLine("Reboot: Starting application reboot");
        _signalBus.Fire(new ModulesReloadingSignal());
        _reSync.Cancel();
        Engine.Scenes.Load(0);
    }
}
