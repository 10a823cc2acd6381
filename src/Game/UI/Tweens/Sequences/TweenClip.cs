namespace Orvat.Framework.OrvatTween.Impl;

public sealed class TweenClip(ITweenSequenceData tweenClipData, Transform target) : ITweenClip
{
    public Transform Target => target;

    public T? GetValueObject<T>() where T : class => tweenClipData.GetValueObject<T>();

    public ITweenSequence CreateTween() => tweenClipData.CreateTweenSequence(target);

    public ValueTask PlayAsync() => tweenClipData.PlayAsync(target);

    public ValueTask PlayAsync(CancellationToken cancellation) => tweenClipData.PlayAsync(target, cancellation);
}
