using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Scenes;

namespace Orvat.Framework.Sound.Impl;

/// <summary>A sound that comes from its object, from shortly after it wakes until the scene changes.</summary>
public sealed class Play3DAmbientSound : FrameworkBehaviour<ISound>
{
    [Authored] private SoundData? _sound = null;
    [Authored] private float _delayBeforePlayingSound = 0.2f;
    [Authored] private bool _soundFade = false;
    [Authored] private bool _isStopOnDisable = false;

    [Inject] private ISound _soundPlayer = null!;
    [Inject] private IScenes _scenes = null!;

    private CancellationTokenSource? _pending;

    protected override void OnWake()
    {
        base.OnWake();
        if (_scenes is null)
            return;
        _scenes.OnLoadSceneStart += StopWithScene;
        _pending = new CancellationTokenSource();
        PlayLater(_pending.Token).Forget();
    }

    protected override void OnDisable()
    {
        if (_isStopOnDisable)
            Stop();
    }

    protected override void OnDestroy()
    {
        if (_scenes is not null)
            _scenes.OnLoadSceneStart -= StopWithScene;
    }

    private async ValueTask PlayLater(CancellationToken cancel)
    {
        await Wait.Seconds(_delayBeforePlayingSound, cancellation: cancel);
        _pending = null;
        if (!IsDestroyed)
            _soundPlayer.PlayAmbientSound(_sound, Transform);
    }

    private void StopWithScene(ISceneData scene) => Stop();

    private void Stop()
    {
        _pending?.Cancel();
        _pending = null;
        _soundPlayer.StopAmbientSound(_sound, _soundFade);
    }
}
