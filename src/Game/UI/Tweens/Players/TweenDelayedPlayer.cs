namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Plays an animation on whatever it is given, and reports its end. Components hold one as a field.</summary>
public class TweenDelayedPlayer : ITweenDelayedPlayer
{
    [Authored] private ITweenSequenceData _tweenSequenceData = null!;

    private readonly List<ITweenSequence> _tweenSequences = [];

    /// <param name="targetTransform">What is animated; if it is destroyed, nobody is told.</param>
    /// <param name="delay">Seconds before the animation.</param>
    /// <param name="isVisibleOnStart">For players that hide the target until its animation begins; this one does not.</param>
    /// <param name="onComplete">Called at the end.</param>
    public virtual void PlayWithDelay(Transform targetTransform, float delay, bool isVisibleOnStart, Action? onComplete)
    {
        _tweenSequences.RemoveAll(gone => gone.IsComplete());
        var sequence = _tweenSequenceData.CreateTweenSequence(targetTransform).MonitorTargetDestruction(false);
        _tweenSequences.Add(sequence);
        sequence.OnComplete(() =>
        {
            _tweenSequences.Remove(sequence);
            onComplete?.Invoke();
        });
        sequence.Play(delay);
    }

    public virtual void GoToEnd(Transform targetTransform) =>
        _tweenSequenceData.CreateTweenSequence(targetTransform).MonitorTargetDestruction(false).GoToEnd();

    public void StopTweens()
    {
        foreach (var sequence in _tweenSequences)
            sequence.Stop();
        _tweenSequences.Clear();
    }
}
