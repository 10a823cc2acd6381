/*
 * Keeps contents in clusters that are found by a string key. The key is built from level data by
 * CreateClusterKeyByContentData, and adding, removing and looking up all take such a key, so they
 * have to agree on it. A cluster can also be looked up by a content.
 */
using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>Groups contents to which the level gave the same number.</summary>
public sealed class ClustersSystem(BaseMatch3SceneSubmodule match3SceneSubmodule) : IInitializable, IDisposable
{
    public void Initialize() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();

    public void AddToCluster(BaseSlotContent content, string clusterKey) => throw new NotImplementedException();

    public void RemoveFromCluster(BaseSlotContent content, string clusterKey) => throw new NotImplementedException();

    /// <summary>
    /// The cluster is promised to be non-null only along with a true result, so check that first.
    /// </summary>
    public bool TryGetCluster(string clusterKey, [NotNullWhen(true)] out Cluster? cluster) => throw new NotImplementedException();

    public bool TryGetCluster(BaseSlotContent? content, [NotNullWhen(true)] out Cluster? cluster) => throw new NotImplementedException();

    /// <summary>
    /// The id follows the name with nothing in between: name "Box" with id 3 gives "Box3". Without
    /// an id the name alone is the key, so contents of one name that have no id share a key.
    /// </summary>
    public string CreateClusterKeyByContentData(SlotContentData contentData) =>
        contentData.TryGetId(out var id) ? $"{contentData.name}{id}" : contentData.name;

    public IReadOnlyCollection<string> GetClustersKeys() => throw new NotImplementedException();
}
