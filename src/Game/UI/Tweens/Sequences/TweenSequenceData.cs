namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>An authored animation: entries that follow each other, or run beside the one before.</summary>
public sealed class TweenSequenceData : TweenValueObjectContainer, ITweenSequenceData, ITweenClipData, IAfterLoading
{
    [Authored(ItemEnding = "TweenData")] private ITweenData[] _sequence = [];

    public IReadOnlyList<ITweenData> Sequence => _sequence;

    public void AfterLoading()
    {
        // Such an entry would be left out without a word.
        if (Array.Find(_sequence, entry => entry is TweenData { HasSequenceForm: false }) is { } entry)
            throw new FormatException($"a {entry.GetType().Name} plays only in a {nameof(TweenSubSequenceData)}");
    }

    public ITweenSequence CreateTweenSequence(Transform target, bool isTakingOver = false) => CreateSequenceWrapper(target, isTakingOver);

    public SequenceWrapper CreateSequenceWrapper(Transform target, bool isTakingOver = false) =>
        SequenceWrapper.CreateSequence(target, _sequence, isTakingOver);

    public ITweenClip CreateTweenClip(Transform target) => new TweenClip(this, target);

    public ValueTask PlayAsync(Transform target) => CreateSequenceWrapper(target).PlayAsync();

    public ValueTask PlayAsync(Transform target, CancellationToken cancellation) =>
        CreateSequenceWrapper(target).PlayAsync(cancellation);
}
