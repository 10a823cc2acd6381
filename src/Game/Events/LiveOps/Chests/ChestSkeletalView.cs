/*
 * Plays the animations of a chest that can be shown, tapped, opened, hidden or shown emptied. The
 * named animations pass through Animate, which can also jump to their end, while the idle loop is
 * queued or played directly on the skeleton. Methods that return a task wait for the length of the
 * animation, apart from the default loop, which waits for its delay first. Opening and emptying
 * switch taps off, and nothing here switches them on again.
 */
using Engine.Animation;
using Engine.UI;
using Orvat.DeveVudodad.Sound;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>A chest that waits, gives way to taps, and opens once. "At once" shows how an animation ends.</summary>
public sealed class ChestSkeletalView : Component
{
    [Inject] private ISound _sound = null!;

    [Authored] private SkeletonGraphic _graphic = null!;
    [Authored] private Button? _button = null;
    [Authored] private string _idleAnimation = "idle";
    [Authored] private string _tapAnimation = "tap";
    [Authored] private string _openAnimation = "open";
    [Authored] private string _showAnimation = "show";
    [Authored] private string _hideAnimation = "hide";
    [Authored] private string _emptyAnimation = "empty";
    [Authored] private ISoundData? _tapSound = null;
    [Authored] private ISoundData? _openSound = null;

    /// <summary>
    /// Taps depend on this flag and not on IsOpen, so DisableTap can silence a chest that is still
    /// closed.
    /// </summary>
    private bool _isTapEnabled = true;

    public bool IsOpen { get; private set; }

    /// <summary>The figure has a skin for each type of chest, by its name.</summary>
    public void SetSkin(TokensChestType chestType)
    {
        // NonChest keeps the skin the figure already has. For the others the enum name is the skin
        // name, so renaming a member breaks the match with the figure.
        if (chestType != TokensChestType.NonChest)
            _graphic.Skeleton.Skin = chestType.ToString();
    }

    public void DisableTap() => _isTapEnabled = false;

    public void PlayOpenAnimation(bool isImmediate = false)
    {
        // The open sound plays even when the animation jumps to its end.
        BeginOpening();
        Animate(_openAnimation, isImmediate);
        IsOpen = true;
    }

    public async Task PlayOpenAnimationAsync(CancellationToken cancellation)
    {
        BeginOpening();
        await AnimateAsync(_openAnimation, cancellation);
        // Set after the wait, unlike in PlayOpenAnimation: while the chest is opening, taps are
        // off but IsOpen is still false, and it stays so if the wait throws.
        IsOpen = true;
    }

    public void PlayShowAnimation(bool isImmediate = false)
    {
        Animate(_showAnimation, isImmediate);
        Idle();
    }

    public async Task PlayShowAnimationAsync(CancellationToken cancellation)
    {
        // Starts the show animation and queues the idle loop at once; the wait then goes by
        // whichever animation is current.
        PlayShowAnimation();
        await WaitForAnimation(cancellation);
    }

    public void PlayHideAnimation(bool isImmediate = false) => Animate(_hideAnimation, isImmediate);

    public Task PlayHideAnimationAsync(CancellationToken cancellation) => AnimateAsync(_hideAnimation, cancellation);

    public async Task PlayDefaultLoopAnimationAsync(float delay, CancellationToken cancellation)
    {
        await Wait.Seconds(delay, cancellation: cancellation);
        // The task ends when the loop starts, as a loop has no end to wait for.
        _graphic.Skeleton.Play(_idleAnimation, isLooped: true);
    }

    /// <summary>Its goods were taken, maybe long ago.</summary>
    public void ShowEmptied()
    {
        // Unlike opening, this plays no sound.
        DisableTap();
        Animate(_emptyAnimation);
        IsOpen = true;
    }

    protected override void OnWake() => _button?.Clicked += Tap;

    protected override void OnDestroy() => _button?.Clicked -= Tap;

    private void Tap()
    {
        if (!_isTapEnabled)
            return;
        Play(_tapSound);
        Animate(_tapAnimation);
        Idle();
    }

    private void BeginOpening()
    {
        // Comes before the open animation starts, so that a tap cannot replace it.
        DisableTap();
        Play(_openSound);
    }

    private void Idle() => _graphic.Skeleton.Queue(_idleAnimation, isLooped: true);

    private async Task AnimateAsync(string animation, CancellationToken cancellation)
    {
        Animate(animation);
        await WaitForAnimation(cancellation);
    }

    /// <summary>
    /// The length is read when the wait begins, so the animation must have been started by then.
    /// With none current the wait is 0 seconds.
    /// </summary>
    private async Task WaitForAnimation(CancellationToken cancellation) =>
        await Wait.Seconds(_graphic.Skeleton.Current()?.Length ?? 0, cancellation: cancellation);

    private void Animate(string animation, bool isImmediate = false)
    {
        // Advancing by the entry's own length brings the figure to the animation's last pose. If
        // Play yields no entry, there is nothing to advance.
        if (_graphic.Skeleton.Play(animation) is { } entry && isImmediate)
            _graphic.Skeleton.Advance(entry.Length);
    }

    private void Play(ISoundData? sound)
    {
        if (sound is not null)
            _sound.PlaySound(sound);
    }
}
