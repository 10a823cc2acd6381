using System.Diagnostics.CodeAnalysis;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Who keeps the field busy beside its slots: flights, collections, mechanics of the game.</summary>
public interface IFieldActivity
{
    void Add(object? activity);

    void Remove(object? activity);

    bool IsAnyActivity();

    bool TryGetFirstActivity([NotNullWhen(true)] out object? activity);
}

/// <summary>Who keeps contents from coming back after a move.</summary>
public interface IComeBackLocker
{
    bool IsComeBackLocked { get; }

    void AddLocker(object locker);

    void RemoveLocker(object locker);
}
