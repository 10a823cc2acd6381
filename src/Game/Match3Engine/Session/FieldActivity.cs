/*
 * Keeps track of activities as plain objects, so whatever occupies the field can register without
 * a common type. Add and Remove take null by signature, while TryGetFirstActivity promises a
 * non-null activity only when it returns true.
 */
using System.Diagnostics.CodeAnalysis;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>What keeps the field busy beside its slots, until the session ends.</summary>
public sealed class FieldActivity(IMatch3Module m3Module) : IFieldActivity, IInitializable, IDisposable
{
    public void Initialize() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();

    public void Add(object? activity) => throw new NotImplementedException();

    public void Remove(object? activity) => throw new NotImplementedException();

    public bool IsAnyActivity() => throw new NotImplementedException();

    public bool TryGetFirstActivity([NotNullWhen(true)] out object? activity) => throw new NotImplementedException();
}
