namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Holds a step-by-step animation for others.</summary>
public sealed class SubTweenData
{
    [Authored] private TweenSubSequenceData _subSequence = null!;

    public IReadOnlyList<ITweenData> Sequence => _subSequence.Sequence;

    public string Label => "Dependent";

    public ITweenSequence CreateTweenSequence(Transform target) => _subSequence.CreateTweenSequence(target);
}
