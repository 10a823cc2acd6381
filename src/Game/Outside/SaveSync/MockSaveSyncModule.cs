using Orvat.Framework.Saves;

namespace Orvat.DeveVudodad.SaveSync;

/// <summary>Stands in while the game is kept on this computer alone.</summary>
public sealed class MockSaveSyncModule : ISaveSyncModule
{
    public event Action<bool>? OnSendSave { add { } remove { } }

    public bool IsEnabled { get; set; }

    public SaveSyncState State => SaveSyncState.NotAuthed;

    public void OnGetSaveSignalHandler(SaveSignal signal)
    {
    }

    public Task SaveSyncAsync(CancellationToken cancellation = default) => Task.CompletedTask;

    public Task ResetServerSave(CancellationToken cancellation = default) => Task.CompletedTask;
}
