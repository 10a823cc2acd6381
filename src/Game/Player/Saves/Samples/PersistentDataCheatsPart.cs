using Orvat.Framework;
using Orvat.Framework.Cheats;

namespace Orvat.HollinOfUsko.Saves.Impl;

/// <summary>Lets testers keep what they reached, go back to it and begin anew.</summary>
public sealed class PersistentDataCheatsPart : BaseCheatsPartGeneric<PersistentDataManager>
{
    private const string Category = "Tech/User/Persistent Data";

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button(Category, "Delete all persistent data and Restart", () => Restart(Module.DeletePersistentData)),
        Button(Category, "Delete persistent data, keep player prefs", () => Restart(Module.DeletePersistentDataKeepPrefs)),
        Button(Category, "Create Sample", () => Module.CreateSample()),
        Button(Category, "Replace from sample", () => Replace(null)),
        Field<string>(Category, "Create named sample", Module.CreateSample),
    ];

    [CheatsGroup($"{Category}/Saves")]
    public IEnumerable<CheatItem> Saves() => new DirectoryInfo(Module.SavedSamplesDirectoryPath).GetDirectories().SelectMany(sample => new[]
    {
        Button(sample.Name, $"Replace from {sample.Name}", () => Replace(sample.Name)),
        Button(sample.Name, $"Resave {sample.Name}", () => Module.CreateSample(sample.Name)),
        Button(sample.Name, $"Delete {sample.Name}", () => Module.DeleteSample(sample.Name)),
    });

    private void Replace(string? sampleName)
    {
        if (Module.HasSample(sampleName))
            Restart(() => Module.ReplaceFromSample(sampleName));
        else
            Log.Warning("There is no sample yet");
    }

    private static void Restart(Action change) => RestartAfter(change).Forget();

    /// <summary>The files change when nobody is left who would write the old state into them, and nobody has read the new one yet.</summary>
    private static async ValueTask RestartAfter(Action change)
    {
        await Engine.Scenes.Load(0);
        change();
        OrvatDataPath.CreateDirectory(OrvatDataPath.PersistentDataPath);
    }
}
