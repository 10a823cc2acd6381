using Engine.Animation;
using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Lets a figure move when the button is tapped, once at a time.</summary>
public sealed class PlaySkeletonAnimationButton : Component
{
    [Authored] private Button? _button = null;
    [Authored] private SkeletonGraphic _skeletonView = null!;
    [Authored] private string _animationName = "";

    private bool _isAnimated;

    protected override void OnEnable()
    {
        _button ??= SceneObject.RequireComponent<Button>();
        _button.Clicked += Play;
    }

    protected override void OnDisable() => _button!.Clicked -= Play;

    private void Play()
    {
        if (_isAnimated || _skeletonView.Skeleton.Play(_animationName) is not { } animation)
            return;
        _isAnimated = true;
        GameTimer.After(animation.Length, () => _isAnimated = false, owner: this);
    }
}
