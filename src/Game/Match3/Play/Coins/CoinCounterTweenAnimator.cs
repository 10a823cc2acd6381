using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Plays an animation when a coin arrives, and lets it end before the next one counts.</summary>
public sealed class CoinCounterTweenAnimator : Component
{
    [Authored] private UskoSoftCurrencyCollector? _collector = null;
    [Authored] private ITweenSequenceData? _shakingTween = null;

    private ITweenSequence? _playableTween;

    protected override void OnStart()
    {
        if (_collector is not null)
            _collector.OnCoinReachCounter += Shake;
    }

    protected override void OnDestroy()
    {
        if (_collector is not null)
            _collector.OnCoinReachCounter -= Shake;
        _playableTween?.Stop();
    }

    private void Shake(int coins)
    {
        if (_playableTween is not null || _shakingTween is null)
            return;
        _playableTween = _shakingTween.CreateTweenSequence(Transform).OnComplete(() => _playableTween = null);
        _playableTween.Play(0);
    }
}
