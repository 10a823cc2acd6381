using System.Collections;

namespace Engine;

/// <summary>
/// Steps that a component runs over several frames. A step yields null (until the next frame), a <see cref="RoutineWait"/>,
/// another routine's steps, or a value that the enumerator around it consumes.
/// </summary>
public sealed class Routine
{
    private Routine()
    {
    }

    public bool IsDone { get; private set; }

    /// <summary>Runs up to the first yield before it returns. Steps nested in these belong to the same owner.</summary>
    public static Routine Start(Component owner, IEnumerator steps) => throw new NotImplementedException();

    public static void StopAll(Component owner)
    {
    }

    /// <summary>Ends the routine; called from inside it, the running step goes on to its next yield.</summary>
    public void Stop() => throw new NotImplementedException();
}
