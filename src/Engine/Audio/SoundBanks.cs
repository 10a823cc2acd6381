using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Groups of sounds that are read into memory before they are needed. A bank is a text with the id of a sound in each line.
/// Sounds outside the loaded banks are read when they are first played.
/// </summary>
public static class SoundBanks
{
    private static readonly Dictionary<string, List<Sound>> Loaded = [];
    private static int _underway;

    /// <summary>True when no bank is on its way.</summary>
    public static bool AreAllLoaded => _underway == 0;

    public static bool IsLoaded(string name) => Loaded.ContainsKey(name);

    public static void Load(TextAsset bank)
    {
        var sounds = Find(bank);
        sounds.ForEach(Audio.Device.Prepare);
        Loaded[bank.Name] = sounds;
    }

    /// <summary>As <see cref="Load"/>, one sound a frame.</summary>
    public static async Task LoadAsync(TextAsset bank)
    {
        var sounds = Find(bank);
        _underway++;
        try
        {
            foreach (var sound in sounds)
            {
                await Wait.NextUpdate();
                Audio.Device.Prepare(sound);
            }
            Loaded[bank.Name] = sounds;
        }
        finally
        {
            _underway--;
        }
    }

    public static void Unload(string name)
    {
        if (Loaded.Remove(name, out var sounds))
            sounds.ForEach(Audio.Device.Forget);
    }

    private static List<Sound> Find(TextAsset bank) =>
    [
        .. bank.Text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(id =>
            Assets.TryLoad<Sound>(id, out var sound) ? sound : throw new InvalidDataException($"The bank '{bank.Name}' names a sound that is not there: {id}")),
    ];

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() =>
    {
        Loaded.Clear();
        _underway = 0;
    });
}
