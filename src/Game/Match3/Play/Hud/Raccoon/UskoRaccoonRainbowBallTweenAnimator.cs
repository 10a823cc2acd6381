using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The ball on the raccoon's bar shakes when something arrives there.</summary>
public sealed class UskoRaccoonRainbowBallTweenAnimator : Component
{
    [Authored] private UskoRaccoonProgressCollector? _raccoonProgressCollector = null;
    [Authored] private ITweenSequenceData? _shakingTween = null;

    private bool _isShakeAnimationPlaying;

    protected override void OnEnable()
    {
        if (_raccoonProgressCollector is null)
            Log.Error("UskoRaccoonRainbowBallTweenAnimator → UskoRaccoonProgressCollector is Null. Animation will be skipped");
        else if (_shakingTween is null)
            Log.Error("UskoRaccoonRainbowBallTweenAnimator → _shakingTween is Null. Animation will be skipped");
        else
            _raccoonProgressCollector.OnEffectReachProgressBar += Shake;
    }

    protected override void OnDisable()
    {
        _isShakeAnimationPlaying = false;
        if (_raccoonProgressCollector is not null)
            _raccoonProgressCollector.OnEffectReachProgressBar -= Shake;
    }

    private void Shake(int points)
    {
        if (_isShakeAnimationPlaying)
            return;
        _isShakeAnimationPlaying = true;
        _shakingTween!.CreateTweenSequence(Transform).OnComplete(() => _isShakeAnimationPlaying = false).Play(0);
    }
}
