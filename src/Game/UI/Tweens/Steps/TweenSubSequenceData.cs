namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>An authored animation that runs step by step.</summary>
public sealed class TweenSubSequenceData : DataAsset
{
    [Authored(ItemEnding = "TweenData")] private ITweenData[] _sequence = [];

    public IReadOnlyList<ITweenData> Sequence => _sequence;

    public ITweenSequence CreateTweenSequence(Transform target) =>
        new TweenSequence(target, Array.ConvertAll(_sequence, entry => entry.CreateTween(target)));
}

/// <summary>Names a step-by-step animation among the settings of others.</summary>
public sealed class SubTweenData
{
    [Authored(IsShortForm = true)] private TweenSubSequenceData _subSequence = null!;

    public IReadOnlyList<ITweenData> Sequence => _subSequence.Sequence;

    public string Label => "Dependent";

    public ITweenSequence CreateTweenSequence(Transform target) => _subSequence.CreateTweenSequence(target);
}
