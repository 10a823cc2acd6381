namespace Engine;

/// <summary>Awaits in phases of the frame. Each resumes on the main thread; a cancelled one ends with an <see cref="OperationCanceledException"/>.</summary>
public static class Wait
{
    /// <summary>Until the next update phase.</summary>
    public static ValueTask NextUpdate(CancellationToken cancellation = default) => Frames(1, cancellation);

    public static ValueTask Frames(int count, CancellationToken cancellation = default) => throw new NotImplementedException();

    /// <summary>Until the end of this frame, after all late updates.</summary>
    public static ValueTask FrameEnd(CancellationToken cancellation = default) => throw new NotImplementedException();

    /// <summary>Tests the condition once in each update phase, first in the next one even when it holds already.</summary>
    public static ValueTask Until(Func<bool> condition, CancellationToken cancellation = default) => throw new NotImplementedException();

    public static ValueTask While(Func<bool> condition, CancellationToken cancellation = default) => Until(() => !condition(), cancellation);

    /// <summary>At least one frame, even for 0 s. Follows the scaled clock unless told otherwise.</summary>
    public static ValueTask Seconds(float seconds, Clock? clock = null, CancellationToken cancellation = default) => throw new NotImplementedException();
}
