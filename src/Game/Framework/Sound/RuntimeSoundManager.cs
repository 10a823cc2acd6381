namespace Orvat.Framework.Sound.Impl;

/// <summary>Finds events among the installed sounds.</summary>
public sealed class RuntimeSoundManager : ISoundManager
{
    private readonly Dictionary<Guid, string> _paths = Engine.Assets.Entries
        .Where(entry => entry.Kind is ContentKind.Sound or ContentKind.Data)
        .ToDictionary(entry => EventReference.GuidOf(entry.Id), entry => entry.Id);

    public SoundInstance CreateInstance(string path)
    {
        if (Engine.Assets.TryLoad<Engine.Sound>(path, out var sound))
            return new SoundInstance(sound);
        return Engine.Assets.TryLoad<SoundEvent>(path, out var sounds)
            ? new SoundInstance(sounds)
            : throw new KeyNotFoundException($"There is no sound event '{path}'");
    }

    public SoundInstance CreateInstance(Guid guid) =>
        CreateInstance(_paths.GetValueOrDefault(guid) ?? throw new KeyNotFoundException($"There is no sound event {guid}"));
}
