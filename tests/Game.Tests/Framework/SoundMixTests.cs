using Orvat.Framework.Assets.Impl;
using Orvat.Framework.Sound.Impl;
using Orvat.HollinOfUsko.Sound.Data;

namespace Game.Tests.Framework;

/// <summary>Plays everything that can be heard and measures it, because players would turn down a game that whispers and then shouts.</summary>
public class SoundMixTests : HostTest, IAudioDevice
{
    private const float HighestPeak = -1;
    private const float Loudest = -14;
    private const float Softest = -32;

    private readonly List<Voice> _voices = [];
    private readonly SoundModule _module;

    public SoundMixTests()
    {
        Audio.Device = this;
        _module = new SoundModule(null, new SoundSettings { IsSoundEnabled = true, IsMusicEnabled = true }, new AssetsDatabaseProvider());
    }

    [Fact]
    public void NothingStartlesAndNothingIsLost()
    {
        var faults = new List<string>();
        foreach (var id in Assets.Entries.Where(entry => entry.Kind == ContentKind.Data).Select(entry => entry.Id).Order())
        {
            _voices.Clear();
            if (Assets.TryLoad<SoundData>(id, out var sound))
                _module.PlaySound(sound);
            else if (Assets.TryLoad<MusicData>(id, out var music))
                PlayMusic(music);
            else
                continue;
            Check(id, faults);
            // The same event may have several names, and is not started twice at once. Whatever comes right after a fanfare is softer.
            Host.Step(70);
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [Fact]
    public void SmallSoundsLetTheFanfareSpeak()
    {
        float PlayStar()
        {
            _voices.Clear();
            _module.PlaySound(Assets.Load<SoundData>("sounds/star"));
            return Assert.Single(_voices).Volume;
        }

        var alone = PlayStar();
        Host.Step(70);
        _module.PlaySound(Assets.Load<SoundData>("match3/sounds/win"));
        Host.Step(30);
        var duringTheFanfare = PlayStar();
        Host.Step(70);
        Assert.True(duringTheFanfare < alone / 2, $"{duringTheFanfare} of {alone}");
        Assert.Equal(alone, PlayStar());
    }

    IAudioVoice IAudioDevice.Start(Engine.Sound sound, float volume, bool isLooped, float pace, float from)
    {
        var voice = new Voice(sound, volume, isLooped, pace);
        _voices.Add(voice);
        return voice;
    }

    void IAudioDevice.Prepare(Engine.Sound sound)
    {
    }

    void IAudioDevice.Forget(Engine.Sound sound)
    {
    }

    void IAudioDevice.Update()
    {
    }

    private void PlayMusic(MusicData music)
    {
        _module.PlayMusic(music);
        Host.Step((int)(music.Time * 60) + 5);
        _module.CleanMusic();
    }

    private void Check(string id, List<string> faults)
    {
        if (_voices.Count == 0)
        {
            faults.Add($"{id}: silent");
            return;
        }
        var (peak, loudness) = Loudness.Measure(_voices.Select(voice => (voice.Sound.File, voice.Volume * RaylibAudioDevice.HeardAbove, voice.Pace)));
        var isAmbience = _voices.TrueForAll(voice => voice.IsLooped) && !Assets.TryLoad<MusicData>(id, out _);
        if (peak > HighestPeak || loudness > Loudest || (loudness < Softest && !isAmbience))
            faults.Add($"{id}: peak {peak:0.0} dBFS, {loudness:0.0} LUFS");
    }

    private sealed class Voice(Engine.Sound sound, float volume, bool isLooped, float pace) : IAudioVoice
    {
        private bool _isOver;

        public Engine.Sound Sound => sound;

        public float Volume { get; private set; } = volume;

        public bool IsLooped => isLooped;

        public float Pace => pace;

        public void SetVolume(float volume)
        {
            if (!_isOver)
                Volume = volume;
        }

        public void SetPaused(bool isPaused)
        {
        }

        public void Stop() => _isOver = true;

        public void Release() => _isOver = true;
    }
}
