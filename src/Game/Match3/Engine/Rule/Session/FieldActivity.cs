using System.Diagnostics.CodeAnalysis;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>What keeps the field busy beside its slots. It is over with the field, which outlives the session by a moment.</summary>
public sealed class FieldActivity(BaseMatch3SceneSubmodule match3SceneSubmodule) : IFieldActivity, IInitializable, IDisposable
{
    private readonly HashSet<object> _activities = new(ReferenceEqualityComparer.Instance);

    public void Initialize() => match3SceneSubmodule.OnRemoveField += _activities.Clear;

    public void Dispose() => match3SceneSubmodule.OnRemoveField -= _activities.Clear;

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
