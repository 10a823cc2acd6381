/*
 * A bounded first-in, first-out queue of clip names, where a new clip pushes out the oldest once
 * the limit is reached.
 */
namespace Orvat.HollinOfUsko.Match3.Impl;

public readonly record struct DizeHudQueuedClip(string Channel, string AnimationName);

/// <summary>Small moves that wait for their turn. When too many do, the oldest is forgotten.</summary>
public sealed class DizeHudAmbientQueue(int maxSize)
{
    private readonly Queue<DizeHudQueuedClip> _clips = [];
    /// <summary>
    /// At least one, because with a limit of 0 the first TryEnqueue would call Dequeue on an empty
    /// queue, which throws.
    /// </summary>
    private readonly int _maxSize = Math.Max(1, maxSize);

    public int Count => _clips.Count;

    public void Clear() => _clips.Clear();

    public bool TryEnqueue(string channel, string animationName, out bool droppedOldest)
    {
        droppedOldest = false;
        if (string.IsNullOrEmpty(animationName))
            return false;
        // With a limit of 3 and 3 waiting, the oldest goes and the count stays 3.
        droppedOldest = _clips.Count >= _maxSize;
        if (droppedOldest)
            _clips.Dequeue();
        _clips.Enqueue(new DizeHudQueuedClip(channel, animationName));
        return true;
    }

    public bool TryDequeue(out DizeHudQueuedClip clip) => _clips.TryDequeue(out clip);
}
