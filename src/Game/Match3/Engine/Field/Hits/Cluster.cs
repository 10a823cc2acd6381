using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Contents that belong together, with the hits that struck them.</summary>
public sealed class Cluster
{
    private readonly HashSet<HitInfo> _lastHits = [];

    public HashSet<BaseSlotContent> Content { get; } = [];

    public void AddToLastHits(HitInfo hit) => _lastHits.Add(hit);

    /// <summary>A hit goes on to the floor only once.</summary>
    public bool IsConductHitToFloor(HitInfo hit) => !_lastHits.Contains(hit);
}
