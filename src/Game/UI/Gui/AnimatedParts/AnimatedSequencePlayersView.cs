/*
 * Shows and hides a part with up to three timeline players, skipping those that are missing. Show
 * awaits the show player, then starts the idle one without awaiting it; Hide awaits only the hide
 * player.
 */
using Engine.Animation;

namespace Orvat.Framework.Gui.Impl;

/// <summary>A part with a timeline player for each of its animations.</summary>
public sealed class AnimatedSequencePlayersView : AnimationWait, IAnimatedView
{
    [Authored] private TimelinePlayer? _showPlayer = null;
    [Authored] private TimelinePlayer? _idlePlayer = null;
    [Authored] private TimelinePlayer? _hidePlayer = null;
    [Authored] private bool _isIdleAnimationLooped = false;

    public async ValueTask Show()
    {
        await Play(_showPlayer);
        if (!_idlePlayer.Exists())
            return;
        // Without the flag the player keeps its own loop setting.
        if (_isIdleAnimationLooped)
            _idlePlayer.IsLooped = true;
        _idlePlayer.Play();
    }

    /// <summary>The idle animation goes on meanwhile.</summary>
    public ValueTask Hide() => Play(_hidePlayer);

    private async ValueTask Play(TimelinePlayer? player)
    {
        if (!player.Exists())
            return;
        player.Play();
        // A destroyed or inactive player also counts as finished.
        await WaitUntil(() => player is not { IsDestroyed: false, IsPlaying: true, SceneObject.IsActive: true });
    }
}
