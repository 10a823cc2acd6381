namespace Engine.Tests;

public class AudioTests : HostTest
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
        var brook = new SoundInstance(new SoundEvent { Reach = 10, Layers = [new SoundEventLayer { Sound = Sound(5) }] });
        camera.Transform.Position = new Vector3(4, 3, -10);
        brook.PlaceAt(new SceneObject("Brook").Transform);
        brook.Start();
        Assert.Equal(0.5f, brook.HeardVolume, 0.001f);
        camera.Transform.Position = new Vector3(40, 0, -10);
        Assert.Equal((0, 1), (brook.HeardVolume, brook.Volume));
    }

    private static Sound Sound(float seconds) => new() { Name = "sound", File = "sound.wav", Seconds = seconds };
}
