using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>The exploders at work.</summary>
public sealed class ExplodersActivityChecker(BaseMatch3SceneSubmodule match3SceneSubmodule) : IInitializable, IDisposable
{
    private readonly HashSet<IExploder> _activeExploders = [];

    public event Action? OnExplodersActivityChanged;
    public event Action? OnExploderRemovedFromActive;

    public void Initialize()
    {
        match3SceneSubmodule.OnLevelCreate += _activeExploders.Clear;
        match3SceneSubmodule.OnInitializeExploder += OnInitializeExploder;
        match3SceneSubmodule.OnExploderKill += OnExploderKill;
    }

    public void Dispose()
    {
        match3SceneSubmodule.OnLevelCreate -= _activeExploders.Clear;
        match3SceneSubmodule.OnInitializeExploder -= OnInitializeExploder;
        match3SceneSubmodule.OnExploderKill -= OnExploderKill;
    }

    public bool IsAnyExploderActive(Func<IExploder, bool>? condition = null)
    {
        foreach (var exploder in _activeExploders)
            if (exploder.Exists() && (condition is null || condition(exploder)))
                return true;
        return false;
    }

    public List<IExploder> GetActiveExploders() => [.. _activeExploders];

    private void OnInitializeExploder(IExploder exploder, Slot slot)
    {
        _activeExploders.Add(exploder);
        OnExplodersActivityChanged?.Invoke();
    }

    private void OnExploderKill(IExploder exploder)
    {
        _activeExploders.Remove(exploder);
        OnExploderRemovedFromActive?.Invoke();
        OnExplodersActivityChanged?.Invoke();
    }
}
