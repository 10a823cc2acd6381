using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>What marks one of the first places.</summary>
public sealed class WeeklyContestChestView : Component
{
    [Authored] private ITweenSequenceData _showTween = null!;
    [Authored] private ITweenSequenceData _hideTween = null!;

    public void ActiveChestView(bool isActive)
    {
        SceneObject.SetActive(isActive);
        _showTween.CreateTweenSequence(Transform).GoToEnd();
    }

    public async ValueTask ShowChestView(CancellationToken cancellation)
    {
        SceneObject.SetActive(true);
        await _showTween.PlayAsync(Transform, cancellation);
    }

    public async ValueTask HideChestView(CancellationToken cancellation)
    {
        await _hideTween.PlayAsync(Transform, cancellation);
        cancellation.ThrowIfCancellationRequested();
        SceneObject.SetActive(false);
    }
}
