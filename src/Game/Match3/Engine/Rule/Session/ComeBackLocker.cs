namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Who keeps contents from coming back after a move, until the session ends.</summary>
public sealed class ComeBackLocker(IMatch3Module match3Module) : IComeBackLocker, IInitializable, IDisposable
{
    private readonly HashSet<object> _lockers = [];

    public bool IsComeBackLocked => _lockers.Count > 0;

    public void Initialize()
    {
        match3Module.OnSessionStart += OnSessionStart;
        match3Module.OnSessionEnd += _lockers.Clear;
    }

    public void Dispose()
    {
        match3Module.OnSessionStart -= OnSessionStart;
        match3Module.OnSessionEnd -= _lockers.Clear;
    }

    public void AddLocker(object locker) => _lockers.Add(locker);

    public void RemoveLocker(object locker) => _lockers.Remove(locker);

    private void OnSessionStart(ILevelSession session) => _lockers.Clear();
}
