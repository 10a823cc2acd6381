/*
 * Answers whether exploders are at work and which ones. Both events come without arguments, so a
 * listener that wants details has to ask IsAnyExploderActive, whose condition may be left out, or
 * GetActiveExploders.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>The exploders at work.</summary>
public sealed class ExplodersActivityChecker(BaseMatch3SceneSubmodule match3SceneSubmodule) : IInitializable, IDisposable
{
    public event Action? OnExplodersActivityChanged;
    public event Action? OnExploderRemovedFromActive;

    public void Initialize() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();

    public bool IsAnyExploderActive(Func<IExploder, bool>? condition = null) => throw new NotImplementedException();

    public List<IExploder> GetActiveExploders() => throw new NotImplementedException();
}
