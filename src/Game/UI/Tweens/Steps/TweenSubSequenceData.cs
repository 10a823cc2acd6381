namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>An authored animation that runs step by step.</summary>
public sealed class TweenSubSequenceData : DataAsset
{
    [Authored(ItemEnding = "TweenData")] private ITweenData[] _sequence = [];

    public IReadOnlyList<ITweenData> Sequence => _sequence;

    public ITweenSequence CreateTweenSequence(Transform target) =>
        new TweenSequence(target, Array.ConvertAll(_sequence, entry => entry.CreateTween(target)));
}
