using Engine.UI;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Asks whether the chips are to be dealt anew.</summary>
public sealed class ShufflerDialog : Component
{
    [Authored] private Button _shuffleButton = null!;
    [Authored] private ITweenSequenceData? _showTween = null;
    [Authored] private ITweenSequenceData? _hideTween = null;
    [Authored] private Transform _tweensTarget = null!;
    private ITweenSequence? _lastPlayedTweenSequence;
    private bool _isShowing;

    public event Action? OnShuffleClick;

    public void Show()
    {
        _isShowing = true;
        SceneObject.SetActive(true);
        Play(_showTween, null);
    }

    public void Hide()
    {
        if (!_isShowing)
            return;
        _isShowing = false;
        Play(_hideTween, () =>
        {
            if (!_isShowing)
                SceneObject.SetActive(false);
        });
    }

    protected override void OnStart() => _shuffleButton.Clicked += OnClick;

    protected override void OnDestroy()
    {
        _shuffleButton.Clicked -= OnClick;
        _lastPlayedTweenSequence?.Stop();
    }

    /// <summary>The button can still be reached while it goes, and each mix is paid for.</summary>
    private void OnClick()
    {
        if (!_isShowing)
            return;
        OnShuffleClick?.Invoke();
        Hide();
    }

    private void Play(ITweenSequenceData? tween, Action? onComplete)
    {
        _lastPlayedTweenSequence?.Stop();
        _lastPlayedTweenSequence = null;
        if (tween is null)
        {
            onComplete?.Invoke();
            return;
        }
        _lastPlayedTweenSequence = tween.CreateTweenSequence(_tweensTarget);
        if (onComplete is not null)
            _lastPlayedTweenSequence.OnComplete(onComplete);
        _lastPlayedTweenSequence.Play(0);
    }
}
