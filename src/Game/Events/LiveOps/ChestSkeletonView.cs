/*
 * Plays a chest's animations and sounds. A tap plays its animation with the idle loop queued
 * behind it, until PlayOpenAnimationAsync marks the chest open, after which taps do nothing. The
 * button is optional, and its handler is attached on wake and removed on destruction.
 */
using Engine.Animation;
using Engine.UI;
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>A chest that waits, gives way to a tap, and opens once.</summary>
public sealed class ChestSkeletonView : Component
{
    [Inject] private ISound _sound = null!;

    [Authored] private SkeletonGraphic _graphic = null!;
    [Authored] private Button? _button = null;
    [Authored] private string _idleAnimation = "idle";
    [Authored] private string _tapAnimation = "tap";
    [Authored] private string _openAnimation = "open";
    [Authored] private ISoundData? _tapSound = null;
    [Authored] private ISoundData? _openSound = null;

    public bool IsOpen { get; private set; }

    public async Task PlayOpenAnimationAsync(CancellationToken cancellation)
    {
        // Set before the wait, so that a tap during the opening cannot replace the open animation.
        IsOpen = true;
        Play(_openSound);
        // If Play yields no entry, the length counts as 0 and opening is not held up.
        await Wait.Seconds(_graphic.Skeleton.Play(_openAnimation)?.Length ?? 0, cancellation: cancellation);
    }

    protected override void OnWake() => _button?.Clicked += Tap;

    protected override void OnDestroy() => _button?.Clicked -= Tap;

    private void Tap()
    {
        if (IsOpen)
            return;
        Play(_tapSound);
        _graphic.Skeleton.Play(_tapAnimation);
        _graphic.Skeleton.Queue(_idleAnimation, isLooped: true);
    }

    private void Play(ISoundData? sound)
    {
        if (sound is not null)
            _sound.PlaySound(sound);
    }
}
