namespace Engine;

/// <summary>Says once when the computer runs short of memory, as the garbage collector saw it the last time.</summary>
internal sealed class MemoryWatch
{
    private const double SecondsBetweenLooks = 5;

    private double _nextLook;
    private bool _isShort;

    public void Look()
    {
        if (GameTime.SinceStart < _nextLook)
            return;
        _nextLook = GameTime.SinceStart + SecondsBetweenLooks;
        var (wasShort, memory) = (_isShort, GC.GetGCMemoryInfo());
        _isShort = memory.Index > 0 && memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes;
        if (_isShort && !wasShort)
            ApplicationEvents.RaiseLowMemory();
    }
}
