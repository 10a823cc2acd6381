/*
 * Keeps the clusters of the current field by key. A cluster is created when its first content is
 * added, and is found again by key or by content. Initialize ties the clearing to the removal of
 * the field, and Dispose unties it.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Groups contents to which the level gave the same number.</summary>
public sealed class ClustersSystem(BaseMatch3SceneSubmodule match3SceneSubmodule) : IInitializable, IDisposable
{
    private readonly Dictionary<string, Cluster> _clusters = [];

    public void Initialize() => match3SceneSubmodule.OnRemoveField += _clusters.Clear;

    public void Dispose() => match3SceneSubmodule.OnRemoveField -= _clusters.Clear;

    public void AddToCluster(BaseSlotContent content, string clusterKey)
    {
        if (!_clusters.TryGetValue(clusterKey, out var cluster))
            _clusters.Add(clusterKey, cluster = new Cluster());
        cluster.Content.Add(content);
    }

    /// <summary>
    /// An unknown key is ignored. A cluster that loses its last content stays, and its key is still
    /// listed.
    /// </summary>
    public void RemoveFromCluster(BaseSlotContent content, string clusterKey) =>
        _clusters.GetValueOrDefault(clusterKey)?.Content.Remove(content);

    public bool TryGetCluster(string clusterKey, [NotNullWhen(true)] out Cluster? cluster) =>
        _clusters.TryGetValue(clusterKey, out cluster);

    /// <summary>
    /// Goes through the clusters one by one; a content that is null or gone belongs to none.
    /// </summary>
    public bool TryGetCluster(BaseSlotContent? content, [NotNullWhen(true)] out Cluster? cluster)
    {
        cluster = content.Exists() ? _clusters.Values.FirstOrDefault(candidate => candidate.Content.Contains(content)) : null;
        return cluster is not null;
    }

    /// <summary>
    /// Without an id the name alone is the key: "box" with id 3 gives "box3", otherwise "box".
    /// </summary>
    public string CreateClusterKeyByContentData(SlotContentData contentData) =>
        contentData.TryGetId(out var id) ? $"{contentData.name}{id}" : contentData.name;

    /// <summary>
    /// A live view of the keys, not a copy.
    /// </summary>
    public IReadOnlyCollection<string> GetClustersKeys() => _clusters.Keys;
}
