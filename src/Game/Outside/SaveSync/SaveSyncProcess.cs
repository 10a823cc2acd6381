using Orvat.DeveVudodad.Nakama;
using Orvat.DeveVudodad.Nakama.Impl;
using Orvat.Framework;
using Orvat.Framework.Loader;
using Orvat.HollinOfUsko.Loader.Impl;

namespace Orvat.DeveVudodad.SaveSync.Impl;

/// <summary>Joins the game here with its copy on a server that several computers share. Without one the start goes on at once.</summary>
public sealed class SaveSyncProcess : LabelledProcess
{
    [Inject] private ISaveSyncModule _saveSync = null!;
    [Inject] private ISaveSyncConfig _config = null!;
    [Inject] private INakamaModule _nakamaModule = null!;
    [Inject] private IServerReach _serverReach = null!;
    [Inject] private INakamaRemoteConfig _serverConfig = null!;
    [Inject] private DeletedAccount _deletedAccount = null!;

    public override string NameAnalytics => "SaveSyncProcess";

    public override async ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        if (!_saveSync.IsEnabled)
            return null;
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(ct);
        limit.CancelAfter(TimeSpan.FromSeconds(_config.Timeout));
        var login = _nakamaModule.AuthenticateAsync(CancellationToken.None);
        while (!login.IsCompleted && !_nakamaModule.IsAuthenticated && !limit.IsCancellationRequested && !_serverReach.States.HasFlag(InternetStates.NotAvailableInternet))
            await Wait.NextUpdate();
        if (_deletedAccount.WasAt(_serverConfig))
            throw new LoadingProcessRestartException("The game goes on with a server of its own");
        try
        {
            if (_nakamaModule.IsAuthenticated)
                await _saveSync.SaveSyncAsync(limit.Token);
        }
        catch (Exception exception) when (!ct.IsCancellationRequested)
        {
            // The game that is here can always be played.
            Log.Warning($"The save was not joined with its copy: {exception.Message}");
        }
        return null;
    }
}
