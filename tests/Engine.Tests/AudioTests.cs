namespace Engine.Tests;

public class AudioTests : HostTest, IAudioDevice
{
    private readonly List<string> _calls = [];

    [Fact]
    public void CallsBackWhateverEndsASound()
    {
        var played = Audio.Play(Sound(0.5f));
        played.Ended += () => _calls.Add("played");
        var stopped = Audio.Play(Sound(9), isLooped: true);
        stopped.Ended += () => _calls.Add("stopped");
        stopped.Stop();
        Audio.Play(null).Ended += () => _calls.Add("nothing to play");
        Assert.Equal(["stopped", "nothing to play"], _calls);

        Host.Step(28);
        Assert.False(played.IsOver);
        Host.Step(4);
        Assert.Equal("played", _calls[^1]);
    }

    [Fact]
    public void FadesOutOnceAndToTheEnd()
    {
        var music = Audio.Play(Sound(1), volume: 0.8f, isLooped: true);
        music.Ended += () => _calls.Add("over");
        Host.Step(90);
        Assert.False(music.IsOver);

        music.Stop(fadeSeconds: 1);
        Host.Step(30);
        Assert.Equal(0.4f, music.Volume, 0.02f);
        // Who turns the music up again now has to start it anew.
        music.FadeTo(1, 0.1f);
        Host.Step(31);
        Assert.Equal(["over"], _calls);
        Assert.Equal(0, music.Volume);
    }

    [Fact]
    public void APlacedSoundIsSofterTheFartherItIs()
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        var brook = new SoundInstance(new SoundEvent { Reach = 10, Layers = [new SoundEventLayer { Sounds = [Sound(5)] }] });
        camera.Transform.Position = new Vector3(4, 3, -10);
        brook.PlaceAt(new SceneObject("Brook").Transform);
        brook.Start();
        Assert.Equal(0.5f, brook.HeardVolume, 0.001f);
        camera.Transform.Position = new Vector3(40, 0, -10);
        Assert.Equal((0, 1), (brook.HeardVolume, brook.Volume));
    }

    [Fact]
    public void SoundsTakeTurnsAndClimb()
    {
        var takes = Enumerable.Range(0, 3).Select(_ => Sound(1)).ToList();
        var layer = new SoundEventLayer { Sounds = takes, Semitones = [0, 12] };
        var played = Enumerable.Range(0, 20).Select(_ => layer.NextSound()).ToList();
        Assert.All(played.Zip(played.Skip(1)), pair => Assert.NotSame(pair.First, pair.Second));
        Assert.Equal(3, played.Distinct().Count());

        Assert.Equal([1, 2, 2], new[] { layer.NextPace(), layer.NextPace(), layer.NextPace() });
        Host.Step(90);
        Assert.Equal(1, layer.NextPace());
    }

    [Fact]
    public void ATuneGoesOnWhereItStopped()
    {
        var tune = new SoundEvent { GoesOn = true, Layers = [new SoundEventLayer { Sounds = [new Sound { Name = "tune", File = "", Seconds = 90, IsLooped = true }] }] };
        var first = new SoundInstance(tune);
        first.Start();
        Host.Step(120);
        first.Stop(fades: false);
        Host.Step(120);
        var second = new SoundInstance(tune);
        second.Start();
        Assert.Equal(2, second.Time, 0.05f);
    }

    [Fact]
    public void WhatPlaysIsHeardOnceThereIsADevice()
    {
        var tries = 0;
        Audio.Device = new AwaitedAudioDevice(() => ++tries < 2 ? null : this);
        Audio.Play(Sound(0.5f));
        var music = Audio.Play(Sound(9), volume: 0.5f, isLooped: true);
        Audio.Play(Sound(9), delay: 90);
        Host.StepUntil(
            () =>
            {
                Thread.Sleep(1);
                return Audio.Device == this;
            },
            60);
        Assert.Equal(2, tries);
        Assert.Equal([FormattableString.Invariant($"0.5 from {music.Time - GameTime.Unscaled.Delta:0.00}")], _calls);
    }

    [Fact]
    public void ASoundServiceThatHangsKeepsNobody()
    {
        using var answer = new ManualResetEventSlim();
        Audio.Device = new AwaitedAudioDevice(() =>
        {
            answer.Wait();
            return null;
        });
        Host.Step(120);
        var ending = new Thread(Audio.Device.Dispose);
        ending.Start();
        Assert.True(ending.Join(TimeSpan.FromSeconds(20)));
        answer.Set();
    }

    IAudioVoice IAudioDevice.Start(Sound sound, float volume, bool isLooped, float pace, float from)
    {
        _calls.Add(FormattableString.Invariant($"{volume} from {from:0.00}"));
        return new SilentAudioDevice().Start(sound, volume, isLooped, pace, from);
    }

    void IAudioDevice.Prepare(Sound sound)
    {
    }

    void IAudioDevice.Forget(Sound sound)
    {
    }

    void IAudioDevice.Update()
    {
    }

    private static Sound Sound(float seconds) => new() { Name = "sound", File = "sound.wav", Seconds = seconds };
}
