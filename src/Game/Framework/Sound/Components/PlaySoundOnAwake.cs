using System.Collections;
using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Sound.Impl;

/// <summary>Plays a sound shortly after its object appears, unless it is gone by then.</summary>
public sealed class PlaySoundOnAwake : FrameworkBehaviour<ISound>
{
    [Authored] private SoundData? _sound = null;
    [Authored] private float _delayBeforePlayingSound = 0.2f;

    [Inject] private ISound _soundPlayer = null!;

    private Routine? _pending;

    protected override void OnEnable() => _pending = StartRoutine(PlayLater());

    protected override void OnDisable() => _pending?.Stop();

    private IEnumerator PlayLater()
    {
        yield return new WaitSeconds(_delayBeforePlayingSound);
        _soundPlayer.PlaySound(_sound);
    }
}
