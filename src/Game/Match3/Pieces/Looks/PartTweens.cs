using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Animates parts of a content, and puts them back for the next life of a pooled one.</summary>
public sealed class PartTweens
{
    private readonly List<ITweenSequence> _running = [];
    private readonly Dictionary<Transform, (Vector3 Position, Vector3 Rotation, Vector3 Scale)> _atRest = [];

    public ITweenSequence Play(TweenAnimationPart part)
    {
        _running.RemoveAll(tween => tween.IsComplete());
        _atRest.TryAdd(part.Target, (part.Target.LocalPosition, part.Target.LocalRotation, part.Target.LocalScale));
        var tween = part.TweenSequenceData.CreateTweenSequence(part.Target).Play(0);
        _running.Add(tween);
        return tween;
    }

    public void Reset()
    {
        Stop();
        foreach (var (part, pose) in _atRest)
            (part.LocalPosition, part.LocalRotation, part.LocalScale) = pose;
    }

    public void Stop()
    {
        _running.ForEach(tween => tween.Stop());
        _running.Clear();
    }
}

/// <summary>An animation of one part of the view.</summary>
public readonly record struct TweenAnimationPart(ITweenSequenceData TweenSequenceData, Transform Target);
