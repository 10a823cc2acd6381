using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Plays sounds and music. Without a sound device everything takes its time and calls back just the same.</summary>
public static class Audio
{
    private static readonly List<PlayingSound> Playing = [];
    private static readonly List<SoundInstance> Placed = [];
    private static float _volume = 1;

    public static IAudioDevice Device { get; set; } = new SilentAudioDevice();

    /// <summary>What the volume of every sound is multiplied by.</summary>
    public static float Volume
    {
        get => _volume;
        set
        {
            _volume = value;
            foreach (var sound in Playing)
                sound.ApplyVolume();
        }
    }

    /// <summary>Starts a sound, with a fade from silence if asked for. Where there is none, what comes back is over already.</summary>
    public static PlayingSound Play(Sound? sound, float volume = 1, bool isLooped = false, float fadeSeconds = 0, float pace = 1, float from = 0, float delay = 0)
    {
        if (!sound.Exists())
            return PlayingSound.Over();
        var playing = new PlayingSound(sound, isLooped, fadeSeconds > 0 ? 0 : volume, pace, from, delay);
        if (fadeSeconds > 0)
            playing.FadeTo(volume, fadeSeconds);
        Playing.Add(playing);
        return playing;
    }

    /// <summary>Plays on another device from now on, also what is playing.</summary>
    internal static void GoOnWith(IAudioDevice device)
    {
        Device = device;
        foreach (var sound in Playing)
            sound.GoOnWithDevice();
    }

    /// <summary>Keeps a placed sound as loud as it is near, while it plays.</summary>
    internal static void Follow(SoundInstance placed) => Placed.Add(placed);

    private static void Update()
    {
        Device.Update();
        for (var i = Placed.Count - 1; i >= 0; i--)
        {
            if (Placed[i].IsPlaying)
                Placed[i].ApplyVolume();
            else
                Placed.RemoveAt(i);
        }
        // What a handler starts now is advanced from the next frame on.
        for (int i = 0, count = Playing.Count; i < count; i++)
            Playing[i].Advance(GameTime.Unscaled.Delta);
        for (var i = Playing.Count - 1; i >= 0; i--)
            if (Playing[i].IsOver)
                Playing.RemoveAt(i);
    }

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(() =>
    {
        foreach (var sound in Playing)
            sound.Silence();
        Playing.Clear();
        Placed.Clear();
        _volume = 1;
        FrameLoop.Subscribe(FramePhase.LateUpdate, Update);
    });
}
