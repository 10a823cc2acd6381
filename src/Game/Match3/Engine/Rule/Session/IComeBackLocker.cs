namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Who keeps contents from coming back after a move.</summary>
public interface IComeBackLocker
{
    bool IsComeBackLocked { get; }

    void AddLocker(object locker);

    void RemoveLocker(object locker);
}
