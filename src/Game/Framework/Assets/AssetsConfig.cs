using System.IO.Compression;

namespace Orvat.Framework.Assets;

/// <summary>How packs are built. The running game has no use for it.</summary>
public sealed class AssetsConfig : DataAsset, IBindingContent
{
    /// <summary>Which packs go to a server; without a rule all do.</summary>
    [Authored] public IAssetBundleRule? RemoteBundlesRule { get; private set; }

    [Authored] public string[] DefaultVariants { get; private set; } = [];

    [Authored] public bool IsOptimizedDependencyBuildSystem { get; private set; }

    [Authored] public CompressionLevel LocalBundlesCompression { get; private set; }

    [Authored] public CompressionLevel RemoteBundlesCompression { get; private set; }

    [Authored] public bool NewTreeConfig { get; private set; }
}
