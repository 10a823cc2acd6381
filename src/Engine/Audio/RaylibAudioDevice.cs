using Raylib_cs;

namespace Engine;

/// <summary>The machine's sound device. Short sounds stay in memory; long and looped ones are read while they play.</summary>
public sealed class RaylibAudioDevice : IAudioDevice
{
    /// <summary>How much louder a sound is heard than its samples say.</summary>
    public const float HeardAbove = 1.25f;

    /// <summary>The library plays a sound in the middle at this share of its volume.</summary>
    private const float ShareInTheMiddle = 0.6875f;

    private const float Gain = HeardAbove / ShareInTheMiddle;
    private const float LongestInMemory = 6;

    /// <summary>In samples: enough that a slow frame, such as one that loads a scene, does not tear the music.</summary>
    private const int StreamBuffer = 32768;

    private static readonly TimeSpan LongestClosing = TimeSpan.FromSeconds(1);

    private readonly Dictionary<Sound, Loaded> _loaded = [];
    private readonly List<Stream> _streams = [];
    private readonly List<Voice> _fading = [];
    private readonly SoundConnection _connection;
    private bool _isHushed;

    private RaylibAudioDevice(SoundConnection connection) => _connection = connection;

    /// <summary>Begins to open the sound device. A silent one takes its place until it is there.</summary>
    public static IAudioDevice Open()
    {
        RaylibLog.Watch();
        LinuxSound.Hush();
        return new AwaitedAudioDevice(TryOpen, Task.Run(TryOpen));
    }

    public IAudioVoice Start(Sound sound, float volume, bool isLooped, float pace, float from)
    {
        // A sound in memory always starts at its beginning.
        if (isLooped || from > 0 || !FitsInMemory(sound))
        {
            var stream = new Stream(this, Raylib.LoadMusicStream(sound.File), volume, isLooped, pace, sound.Seconds > 0 ? from % sound.Seconds : 0);
            _streams.Add(stream);
            return stream;
        }
        return new Voice(this, Load(sound), volume, pace);
    }

    public void Prepare(Sound sound)
    {
        if (!sound.IsLooped && FitsInMemory(sound))
            Load(sound);
    }

    public void Forget(Sound sound)
    {
        if (_loaded.Remove(sound, out var loaded))
            loaded.Free();
    }

    public void Update()
    {
        if (_connection.IsLost())
        {
            ConnectAnew();
            return;
        }
        HushWhileMinimised();
        for (var i = 0; i < _streams.Count; i++)
            _streams[i].Update();
        for (var i = _fading.Count - 1; i >= 0; i--)
        {
            if (_fading[i].IsHeard)
                continue;
            _fading[i].Stop();
            _fading.RemoveAt(i);
        }
    }

    public void Dispose() => _connection.Close().Wait(LongestClosing);

    private static IAudioDevice? TryOpen()
    {
        if (SoundConnection.Open() is not { } connection)
            return null;
        Raylib.SetAudioStreamBufferSizeDefault(StreamBuffer);
        return new RaylibAudioDevice(connection);
    }

    private void ConnectAnew()
    {
        Audio.GoOnWith(new AwaitedAudioDevice(() =>
        {
            _connection.Close().Wait();
            return TryOpen();
        }));
        // Without its device the library can't free them any more.
        _fading.ForEach(voice => voice.Stop());
        foreach (var loaded in _loaded.Values)
            loaded.Free();
    }

    private void HushWhileMinimised()
    {
        if (_isHushed == ApplicationEvents.IsPaused)
            return;
        _isHushed = ApplicationEvents.IsPaused;
        Raylib.SetMasterVolume(_isHushed ? 0 : 1);
    }

    private static bool FitsInMemory(Sound sound) => sound.Seconds <= LongestInMemory;

    private Loaded Load(Sound sound)
    {
        if (!_loaded.TryGetValue(sound, out var loaded))
            _loaded[sound] = loaded = new Loaded(Raylib.LoadSound(sound.File));
        return loaded;
    }

    /// <summary>A sound in memory, which its voices share: it is not freed before the last of them is gone.</summary>
    private sealed class Loaded(Raylib_cs.Sound sound)
    {
        private int _voices;
        private bool _isUnwanted;

        public Raylib_cs.Sound Borrow()
        {
            _voices++;
            return Raylib.LoadSoundAlias(sound);
        }

        public void GiveBack(Raylib_cs.Sound alias)
        {
            Raylib.UnloadSoundAlias(alias);
            _voices--;
            FreeIfUnused();
        }

        public void Free()
        {
            _isUnwanted = true;
            FreeIfUnused();
        }

        private void FreeIfUnused()
        {
            if (_isUnwanted && _voices == 0)
                Raylib.UnloadSound(sound);
        }
    }

    private sealed class Voice : IAudioVoice
    {
        private readonly RaylibAudioDevice _device;
        private readonly Loaded _sound;
        private readonly Raylib_cs.Sound _alias;
        private bool _isUnloaded;

        public Voice(RaylibAudioDevice device, Loaded sound, float volume, float pace)
        {
            _device = device;
            _sound = sound;
            _alias = sound.Borrow();
            Raylib.SetSoundVolume(_alias, volume * Gain);
            Raylib.SetSoundPitch(_alias, pace);
            Raylib.PlaySound(_alias);
        }

        public bool IsHeard => !_isUnloaded && Raylib.IsSoundPlaying(_alias);

        public void SetVolume(float volume)
        {
            if (!_isUnloaded)
                Raylib.SetSoundVolume(_alias, volume * Gain);
        }

        public void SetPaused(bool isPaused)
        {
            if (isPaused)
                Raylib.PauseSound(_alias);
            else
                Raylib.ResumeSound(_alias);
        }

        public void Stop()
        {
            if (_isUnloaded)
                return;
            _isUnloaded = true;
            Raylib.StopSound(_alias);
            _sound.GiveBack(_alias);
        }

        public void Release() => _device._fading.Add(this);
    }

    private sealed class Stream : IAudioVoice
    {
        private readonly RaylibAudioDevice _device;
        private readonly Music _music;
        private bool _isUnloaded;

        public Stream(RaylibAudioDevice device, Music music, float volume, bool isLooped, float pace, float from)
        {
            _device = device;
            _music = music;
            _music.Looping = isLooped;
            Raylib.SetMusicVolume(_music, volume * Gain);
            Raylib.SetMusicPitch(_music, pace);
            Raylib.PlayMusicStream(_music);
            if (from > 0)
                Raylib.SeekMusicStream(_music, from);
        }

        public void Update()
        {
            Raylib.UpdateMusicStream(_music);
        }

        public void SetVolume(float volume)
        {
            if (!_isUnloaded)
                Raylib.SetMusicVolume(_music, volume * Gain);
        }

        public void SetPaused(bool isPaused)
        {
            if (isPaused)
                Raylib.PauseMusicStream(_music);
            else
                Raylib.ResumeMusicStream(_music);
        }

        public void Stop()
        {
            if (_isUnloaded)
                return;
            _isUnloaded = true;
            _device._streams.Remove(this);
            Raylib.StopMusicStream(_music);
            Raylib.UnloadMusicStream(_music);
        }

        public void Release() => Stop();
    }
}
