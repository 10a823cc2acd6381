using Engine.UI;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <summary>Shows whoever leaves a strip alone for a while that it can be drawn aside, until they have done it.</summary>
public sealed class FingerTipController : Component
{
    [Authored] private ScrollView _scrollRect = null!;
    [Authored] private SceneObject _rectTransformFinger = null!;
    [Authored] private ITweenSequenceData _tweenSequenceData = null!;
    [Authored] private float _delayBeforeStartAnimation = 1.5f;

    /// <summary>Whoever has come so far, from 0 to 1, knows how.</summary>
    [Authored] private float _scrollThreshold = 0.5f;

    /// <summary>Under which the device remembers it.</summary>
    [Authored] private string _knownKey = "KnowsStrips";

    private CancellationTokenSource? _animation;
    private float _idleTime;
    private bool _wasTouched;

    /// <summary>Nobody is shown twice what they can do.</summary>
    private bool IsKnown
    {
        get => Preferences.GetInt(_knownKey) != 0;
        set => Preferences.Set(_knownKey, value ? 1 : 0);
    }

    protected override void OnEnable()
    {
        _wasTouched = false;
        Stop();
    }

    protected override void OnDisable() => Stop();

    protected override void OnUpdate()
    {
        _wasTouched |= Input.IsHeld(MouseButton.Left);
        // A strip that nobody has touched may still be finding its place.
        if (_wasTouched && !IsKnown && _scrollRect.HorizontalNormalizedPosition > _scrollThreshold)
            IsKnown = true;
        if (IsKnown || Input.IsHeld(MouseButton.Left) || !_scrollRect.SceneObject.IsActive)
            Stop();
        else if (_animation is null && (_idleTime += GameTime.Delta) >= _delayBeforeStartAnimation)
            PlayAsync().Forget();
    }

    private async Task PlayAsync()
    {
        var animation = _animation = new CancellationTokenSource();
        _rectTransformFinger.SetActive(true);
        await _tweenSequenceData.PlayAsync(_rectTransformFinger.Transform, animation.Token);
        if (_animation == animation)
            Stop();
    }

    private void Stop()
    {
        _animation?.Cancel();
        (_animation, _idleTime) = (null, 0);
        _rectTransformFinger.SetActive(false);
    }
}
