using Engine.Animation;
using Orvat.Framework.Loader;

namespace Orvat.HollinOfUsko.Welcome;

/// <summary>Plays the first screen: a clip while the game starts, and another when it is there.</summary>
public sealed class Preloader : Component
{
    [Authored] private ILoader _loader = null!;
    [Authored] private TimelinePlayer? _player = null;
    [Authored] private Timeline? _startLoadingClip = null;
    [Authored] private Timeline? _completeLoadingClip = null;

    /// <summary>Whether the start waits for its clip. Otherwise a start that is faster ends it, for the play button comes after it and never late.</summary>
    [Authored] private bool _holdsStart = false;

    protected override void OnStart()
    {
        if (_player is null)
            return;
        _loader.OnLoadComplete += LoaderComponentOnLoadComplete;
        _loader.IsPause = _holdsStart;
        _player.Stopped += PreloaderClipComplete;
        _player.Timeline = _startLoadingClip;
        _player.Play();
    }

    private void PreloaderClipComplete(TimelinePlayer player)
    {
        player.Stopped -= PreloaderClipComplete;
        _loader.IsPause = false;
    }

    private void LoaderComponentOnLoadComplete()
    {
        _loader.OnLoadComplete -= LoaderComponentOnLoadComplete;
        if (_player!.IsPlaying)
        {
            _player.Evaluate(_player.Duration);
            _player.Stop();
        }
        _player.Timeline = _completeLoadingClip;
        _player.Play();
    }
}

/// <summary>Plays a timeline when the start is over, such as one that brings in the play button.</summary>
public sealed class LoadingCompleteSceneLoader : Component
{
    [Authored] private ILoader _loader = null!;
    [Authored] private TimelinePlayer? _player = null;

    protected override void OnEnable() => _loader.OnLoadComplete += OnReadyToLoad;

    protected override void OnDisable() => _loader.OnLoadComplete -= OnReadyToLoad;

    private void OnReadyToLoad() => _player?.Play();
}
