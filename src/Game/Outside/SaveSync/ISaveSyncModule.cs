using Orvat.Framework;
using Orvat.Framework.Saves;

namespace Orvat.DeveVudodad.SaveSync;

/// <summary>Keeps a copy of the player's game on the server, so that it goes on at another computer.</summary>
public interface ISaveSyncModule : IModule
{
    /// <summary>Whether a write arrived.</summary>
    event Action<bool>? OnSendSave;

    /// <summary>At the start: since the game was left here, the player went on at another computer.</summary>
    event Action? OnPlayedElsewhere;

    bool IsEnabled { get; set; }

    SaveSyncState State { get; }

    void OnGetSaveSignalHandler(SaveSignal signal);

    /// <summary>Chooses between the game here and the one on the server.</summary>
    Task SaveSyncAsync(CancellationToken cancellation = default);

    /// <summary>Puts a new game in place of the copy on the server.</summary>
    Task ResetServerSave(CancellationToken cancellation = default);
}

public enum SaveSyncState
{
    NotAuthed = 0,
    Authed = 1,
    AuthedSynced = 2,

    /// <summary>Another device wrote in between.</summary>
    AuthedSyncedBadStorageVersion = 3,
}
