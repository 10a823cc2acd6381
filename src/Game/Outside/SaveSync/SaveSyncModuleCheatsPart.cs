using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.SaveSync.Impl;

/// <summary>Lets testers clear the copy on the server, and choose which game goes on at the next start.</summary>
public sealed class SaveSyncModuleCheatsPart(ISaveSyncConfig config) : BaseCheatsPartGeneric<ISaveSyncModule>
{
    private const string Path = "Tech/SaveSync";

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button(Path, "Reset the server saves", () => Module.ResetServerSave().Forget()),
        Toggle(Path, "Enable sending saves to the server", () => config.IsEnabled, config.SetEnable),
    ];
}
