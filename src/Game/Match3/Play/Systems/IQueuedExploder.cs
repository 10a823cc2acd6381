using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>An explosion that takes its time, and has the field for itself meanwhile.</summary>
public interface IQueuedExploder : IExploder
{
    /// <summary>The whole explosion. The token ends it with the level.</summary>
    ValueTask ExplodeAsync(CancellationToken ct);
}
