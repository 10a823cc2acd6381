namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Who keeps contents from coming back after a move, until the session ends.</summary>
public sealed class ComeBackLocker(IMatch3Module match3Module) : IComeBackLocker, IInitializable, IDisposable
{
    public bool IsComeBackLocked => throw new NotImplementedException();

    public void Initialize() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();

    public void AddLocker(object locker) => throw new NotImplementedException();

    public void RemoveLocker(object locker) => throw new NotImplementedException();
}
