using Engine.Animation;
using Engine.Injection;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Assets.Impl;
using Orvat.Framework.Scenes;
using Orvat.Framework.Sound.Impl;
using Orvat.HollinOfUsko.Sound.Data;
using R3;

namespace Game.Tests.Framework;

public class SoundTests : HostTest, IAudioDevice
{
    private readonly List<string> _calls = [];
    private readonly Dictionary<string, float> _volumes = [];
    private readonly SoundSettings _settings = new() { IsSoundEnabled = true, IsMusicEnabled = true };
    private readonly SoundModule _module;

    public SoundTests()
    {
        Audio.Device = this;
        _module = new SoundModule(null, _settings, new AssetsDatabaseProvider());
        _module.Initialize();
    }

    [Fact]
    public void ASoundIsNotStartedAgainAtOnce()
    {
        _module.PlaySound(Sound("tap"));
        _module.PlaySound(Sound("tap"));
        _module.PlaySound(Sound("coin"));
        Assert.Equal(["start tap", "start coin"], _calls);
        Host.Step(7);
        _module.PlaySound(Sound("tap"));
        Assert.Equal(3, _calls.Count);

        _module.StopSound(Sound("tap"));
        Assert.Equal("stop tap", _calls[^1]);
        _calls.Clear();

        Host.Step(60);
        _module.IsSoundPlaingBlocked = true;
        _module.PlaySound(Sound("tap"));
        _module.IsSoundPlaingBlocked = false;
        _module.ToggleSound();
        _module.PlaySound(Sound("tap"));
        _module.PlaySound(null);
        Assert.DoesNotContain("start tap", _calls);
    }

    [Fact]
    public void AmbienceWaitsForTheSwitchAndTheLock()
    {
        _module.ToggleSound();
        _module.PlayAmbientSound(Sound("reward"));
        Assert.Empty(_calls);
        _module.ToggleSound();
        _module.PlayAmbientSound(Sound("reward"));
        _module.ToggleSound();
        _module.ToggleSound();
        Assert.Equal(["start reward", "pause reward", "resume reward"], _calls);

        _module.LockAmbientSound(Sound("reward"));
        _module.StopAmbientSound(Sound("reward"));
        _module.PlayAmbientSound(Sound("reward"));
        _module.UnLockAmbientSound(Sound("reward"));
        _module.PlayAmbientSound(Sound("reward"));
        Assert.Equal(["stop reward", "start reward"], _calls.Skip(3));
    }

    [Fact]
    public void MusicOfHigherPrioritySilencesTheRest()
    {
        _module.PlayMusic(Music("meadow-tune", priority: 5));
        _module.PlayMusic(Music("meadow-drums", priority: 3));
        Assert.Equal(["start meadow-tune"], _calls);
        _module.PlayMusic(Music("meadow-drums", priority: 5));
        _module.PlayMusic(Music("meadow", priority: 7));
        Assert.Equal(["stop meadow-tune", "stop meadow-drums", "start meadow-tune", "start meadow-drums"], _calls.Skip(2));
        Assert.Single(_module.MusicData);
    }

    [Fact]
    public void MusicThatIsWantedAgainWhileItFadesOutPlaysOn()
    {
        var music = Music("meadow-tune");
        (music.Fade, music.DestroyMusic, music.Time, music.FinalVolume) = (true, true, 1, 0.8f);
        var stopped = 0;
        _module.PlayMusic(music);
        Host.Step(90);
        _module.StopMusic(music, callback: () => stopped++);
        Host.Step(30);
        _module.GetVolume(music.Guid, out var half, out _);
        Assert.Equal(0.4f, half, 0.03f);

        _module.PlayMusic(music);
        Assert.Equal(1, stopped);
        Host.Step(90);
        _module.GetVolume(music.Guid, out var full, out _);
        Assert.Equal((0.8f, false), (full, _calls.Contains("stop meadow-tune")));

        _module.StopMusic(music, callback: () => stopped++);
        Host.Step(90);
        Assert.Equal((2, "stop meadow-tune", 0), (stopped, _calls[^1], _module.MusicData.Count));
    }

    [Fact]
    public void MusicThatNeitherFadesNorEndsPlaysOn()
    {
        var music = Music("meadow-tune");
        _module.PlayMusic(music);
        _module.StopMusic(music, isForceDestroy: true, callback: () => Assert.Fail("nothing stopped"));
        _module.ToggleMusic();
        _module.ToggleMusic();
        Assert.Equal(["start meadow-tune", "pause meadow-tune", "resume meadow-tune"], _calls);

        // After a restart nobody would know of it.
        _module.Dispose();
        Assert.Equal("stop meadow-tune", _calls[^1]);
    }

    [Theory]
    [InlineData(0.05f, false, 1)]
    [InlineData(0.15f, false, 0)]
    [InlineData(0.15f, true, 1)]
    public void AnEffectFadesFromWhereItStands(float start, bool isForced, float volume)
    {
        var music = Music("meadow");
        (music.Effect, music.StartEffect, music.EndEffect, music.TimeEffect, music.ForceEffect) = ("Bustle", start, 1, 0.5f, isForced);
        _module.PlayMusic(music);
        _module.ChangeEffect(music);
        Host.Step(60);
        Assert.Equal(volume, _volumes["meadow-drums"]);
    }

    [Fact]
    public void MusicStepsBackForWhatMattersAndComesBack()
    {
        _module.PlayMusic(Music("meadow-tune"));
        _module.PlaySound(Sound("reward"));
        Host.Step(10);
        Assert.Equal(0.5f, _volumes["meadow-tune"], 0.01f);
        _module.GetVolume(Music("meadow-tune").Guid, out var volume, out _);
        Assert.Equal(1, volume);
        Host.Step(300);
        Assert.Equal(1, _volumes["meadow-tune"]);

        _module.IsMuted = true;
        Host.Step(30);
        Assert.Equal(0, _volumes["meadow-tune"]);
        _module.IsMuted = false;
        Host.Step(100);
        Assert.Equal(1, _volumes["meadow-tune"]);
    }

    [Fact]
    public void AWindowBringsOnlyThePlacesOwnTuneBack()
    {
        var (before, place, window) = (Fading("meadow-drums"), Fading("meadow-tune"), Fading("meadow"));
        _module.PlayMusic(before);
        _module.StopMusic(before);
        _module.PlayMusic(place);
        var interlude = new MusicInterlude(_module);
        interlude.Begin(window);
        Host.Step(90);
        Assert.Equal([window], _module.MusicData.Values);
        interlude.End();
        Host.Step(90);
        Assert.Equal([place], _module.MusicData.Values);
    }

    [Fact]
    public void StoriesPutMusicAwayAndBringItBack()
    {
        OfferModule();
        var controller = new SceneObject("Story").AddComponent<MusicController>();
        var music = Music("meadow-tune");
        (music.Fade, music.Time, music.FinalVolume) = (true, 0.2f, 0.6f);
        controller.PlayMusicEvent(music);
        Host.Step(30);
        controller.CacheMusicInstances();
        controller.StopCurrentMusicTracks();
        Host.Step(30);
        Assert.Empty(_module.MusicData);

        controller.StartCurrentMusicTracks();
        Host.Step(30);
        Assert.Equal(0.6f, _volumes["meadow-tune"]);
    }

    [Fact]
    public void ATimelineIsHeardOnceInEachRun()
    {
        OfferModule();
        var player = new SceneObject("Story").AddComponent<TimelinePlayer>();
        var music = Assets.Load<MusicData>("sounds/meadow");
        player.Play(new Timeline
        {
            IsLooped = true,
            Entries = [new SoundTimelineEvent { At = 0.5f, SoundData = Sound("tap") }, new MusicTimelineEvent { At = 1, Seconds = 2, MusicData = music }],
        });
        Host.Step(29);
        Assert.Empty(_calls);
        Host.Step(2);
        Assert.Equal(["start tap"], _calls);
        Host.Step(60);
        Assert.Single(_module.MusicData);
        Host.Step(300);
        Assert.Equal((1, 1, 0), (_calls.Count(call => call == "start tap"), _calls.Count(call => call == "start meadow-tune"), _module.MusicData.Count));

        player.Play();
        Host.Step(90);
        Assert.Single(_module.MusicData);
        player.SceneObject.DestroyNow();
        Host.Step(120);
        Assert.Empty(_module.MusicData);
    }

    [Fact]
    public void ABankThatComesAndGoesIsKeptForAMoment()
    {
        var assets = new Flags();
        var module = new SoundModule(Assets.Load<SoundResourcesProvider>("sounds/resources"), _settings, assets);
        Host.Run(module.InitializeBanksAsync());
        Assert.DoesNotContain("prepare tap", _calls);

        assets.IsThere.Value = true;
        Assert.True(SoundBanks.IsLoaded("bank"));
        assets.IsThere.Value = false;
        Host.Step(120);
        assets.IsThere.Value = true;
        Host.Step(30);
        Assert.True(SoundBanks.IsLoaded("bank"));
        Assert.Single(_calls, "prepare tap");

        assets.IsThere.Value = false;
        Host.Step(130);
        Assert.Equal((false, "forget tap"), (SoundBanks.IsLoaded("bank"), _calls.Find(call => call.StartsWith("forget"))));

        // A restarted game may have loaded it again.
        assets.IsThere.Value = true;
        assets.IsThere.Value = false;
        module.Dispose();
        Host.Step(130);
        Assert.True(SoundBanks.IsLoaded("bank"));
    }

    IAudioVoice IAudioDevice.Start(Engine.Sound sound, float volume, bool isLooped, float pace, float from)
    {
        _calls.Add($"start {sound.Name}");
        _volumes[sound.Name] = volume;
        return new Voice(this, sound.Name);
    }

    void IAudioDevice.Prepare(Engine.Sound sound) => _calls.Add($"prepare {sound.Name}");

    void IAudioDevice.Forget(Engine.Sound sound) => _calls.Add($"forget {sound.Name}");

    void IAudioDevice.Update()
    {
    }

    private void OfferModule()
    {
        var container = new Container();
        container.BindAll<SoundModule>().ToInstance(_module);
        OrvatFramework.Container = container;
    }

    private static SoundData Sound(string name) => Assets.Load<SoundData>($"sounds/{name}")!;

    private static TutorialMusicData Music(string name, int priority = 0) => new() { Guid = EventReference.GuidOf($"sounds/music/{name}"), Priority = priority };

    private static TutorialMusicData Fading(string name)
    {
        var music = Music(name);
        (music.Fade, music.DestroyMusic, music.Time, music.FinalVolume) = (true, true, 1, 1);
        return music;
    }

    private sealed class Voice(SoundTests test, string name) : IAudioVoice
    {
        public void SetVolume(float volume) => test._volumes[name] = volume;

        public void SetPaused(bool isPaused) => test._calls.Add(isPaused ? $"pause {name}" : $"resume {name}");

        public void Stop() => test._calls.Add($"stop {name}");

        public void Release()
        {
        }
    }

    /// <summary>Assets that come and go all together.</summary>
    private sealed class Flags : IAssets
    {
        private readonly AssetsDatabaseProvider _assets = new();

        public ReactiveProperty<bool> IsThere { get; } = new();

        public T? GetAsset<T>(IAssetReference<T> reference) where T : class => _assets.GetAsset(reference);

        public T? GetAsset<T>(string assetId) where T : class => _assets.GetAsset<T>(assetId);

        public bool TryGetAsset<T>(IAssetReference<T> reference, out T? asset) where T : class => _assets.TryGetAsset(reference, out asset);

        public T? GetComponentFromAsset<T>(IAssetReference<SceneObject> reference) where T : class => _assets.GetComponentFromAsset<T>(reference);

        public Task<T?> CreateAssetLoadingProcess<T>(IAssetReference<T> reference, IProgress<float>? progress, CancellationToken cancel) where T : class =>
            _assets.CreateAssetLoadingProcess(reference, progress, cancel);

        public Task<bool> ShowDownloadWindowIfBundlesAreNotCached(ISceneData sceneData) => Task.FromResult(true);

        public ReadOnlyReactiveProperty<bool> GetAssetAvailableFlag(string assetId) => IsThere;

        public void UnloadAsset<T>(T asset) where T : class
        {
        }
    }
}
