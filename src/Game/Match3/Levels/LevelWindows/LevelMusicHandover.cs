namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Lets the music of one level wait for the end of that before.</summary>
public sealed class LevelMusicHandover
{
    private bool _isPlaying;
    private Action? _pendingStart;

    /// <summary>At once, or when the music that still plays has ended.</summary>
    public void Start(Action start)
    {
        if (_isPlaying)
            _pendingStart = start;
        else
            Begin(start);
    }

    public void Cancel(Action start) => _pendingStart -= start;

    public void End()
    {
        _isPlaying = false;
        if (_pendingStart is { } start)
            Begin(start);
    }

    private void Begin(Action start)
    {
        _pendingStart = null;
        _isPlaying = true;
        start();
    }
}
