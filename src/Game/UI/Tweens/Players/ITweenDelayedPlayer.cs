namespace Orvat.Framework.OrvatTween;

public interface ITweenDelayedPlayer
{
    void PlayWithDelay(Transform targetTransform, float delay, bool isVisibleOnStart, Action? onComplete);
}
