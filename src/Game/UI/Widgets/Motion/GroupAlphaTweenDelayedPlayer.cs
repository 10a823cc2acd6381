using Engine.UI;
using Orvat.Framework.OrvatTween.Impl;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Fades a group in or out after a delay, during which it is already unseen or seen.</summary>
public sealed class GroupAlphaTweenDelayedPlayer : TweenDelayedPlayer
{
    private bool _isVisibleOnstart;

    /// <param name="isVisibleOnStart">Whether the animation fades in.</param>
    public override void PlayWithDelay(Transform targetTransform, float delay, bool isVisibleOnStart, Action? onComplete)
    {
        _isVisibleOnstart = isVisibleOnStart;
        SetTransparent(targetTransform);
        base.PlayWithDelay(targetTransform, delay, isVisibleOnStart, onComplete);
    }

    public void SetTransparent(Transform targetTransform)
    {
        if (targetTransform.GetComponent<CanvasGroup>() is { } group)
            group.Alpha = _isVisibleOnstart ? 0 : 1;
        else
            Log.Error("Canvas group is null");
    }
}
