using Engine;
using Orvat.DeveVudodad.Characters;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.SaveSync;
using Orvat.Framework.Analytics;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Characters.Data;

namespace Tests.Context.Scripts;

/// <summary>Keeps the game on this computer.</summary>
public sealed class MockSaveSyncModule : ISaveSyncModule
{
    public event Action<bool>? OnSendSave { add { } remove { } }

    public event Action? OnPlayedElsewhere { add { } remove { } }

    public bool IsEnabled { get; set; } = true;

    public SaveSyncState State => default;

    public void OnGetSaveSignalHandler(SaveSignal signal)
    {
    }

    public Task SaveSyncAsync(CancellationToken cancellation = default) => Task.CompletedTask;

    public Task ResetServerSave(CancellationToken cancellation = default) => Task.CompletedTask;
}

/// <summary>Nobody has a face.</summary>
public sealed class MockCharacters : ICharacters
{
    public bool IsCharacterDialogActive => false;

    public Task<SceneObject?> GetCharacterPortrait(CharacterId characterId, string emotion) => Task.FromResult<SceneObject?>(null);

    public IAssetReference<SceneObject>? GetCharacterPortraitAssetReference(CharacterId characterId, string emotion) => null;

    public IGuiItem StartDialog(CharacterDialogSequence dialog) => throw new NotSupportedException("Nobody is there to talk");
}

/// <summary>The player has been here before.</summary>
public sealed class MockFirstSessionDataProvider : IFirstSessionDataProvider
{
    public bool IsFirstSession => false;

    public bool IsIntroStartedFirstTimeInCurrentSession
    {
        get => false;
        set
        {
        }
    }
}
