namespace Engine;

/// <summary>What ends a timer besides its handle.</summary>
public enum TimerLife
{
    /// <summary>Stands still while the owner does not run, and ends with it.</summary>
    WhileRunning,

    /// <summary>Goes on while the owner is inactive; only destruction ends it.</summary>
    WhileExisting,
}
