using System.Diagnostics.CodeAnalysis;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>What keeps the field busy beside its slots, until the session ends.</summary>
public sealed class FieldActivity(IMatch3Module m3Module) : IFieldActivity, IInitializable, IDisposable
{
    private readonly HashSet<object> _activities = new(ReferenceEqualityComparer.Instance);

    public void Initialize() => m3Module.OnSessionEnd += _activities.Clear;

    public void Dispose() => m3Module.OnSessionEnd -= _activities.Clear;

    public void Add(object? activity)
    {
        if (activity is not null)
            _activities.Add(activity);
    }

    public void Remove(object? activity)
    {
        if (activity is not null)
            _activities.Remove(activity);
    }

    public bool IsAnyActivity() => _activities.Count > 0;

    public bool TryGetFirstActivity([NotNullWhen(true)] out object? activity)
    {
        activity = _activities.FirstOrDefault();
        return activity is not null;
    }
}
