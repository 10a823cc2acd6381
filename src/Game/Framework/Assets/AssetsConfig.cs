using System.IO.Compression;
using Orvat.Framework.Scenes;

namespace Orvat.Framework.Assets
{
    /// <summary>How packs are to be built. The running game has no use for it.</summary>
    public sealed class AssetsConfig : DataAsset, IBindingContent
    {
        /// <summary>Which packs lie on a server; the others come with the game.</summary>
        [Authored] public IAssetBundleRule? RemoteBundlesRule { get; private set; }

        [Authored] public string[] DefaultVariants { get; private set; } = [];

        [Authored] public bool IsOptimizedDependencyBuildSystem { get; private set; }

        [Authored] public CompressionLevel LocalBundlesCompression { get; private set; }

        [Authored] public CompressionLevel RemoteBundlesCompression { get; private set; }

        [Authored] public bool NewTreeConfig { get; private set; }
    }
}

namespace OverrideSysteem
{
    /// <summary>Another asset in an asset's place, by the variant's name.</summary>
    public readonly record struct AssetVariant(string Name, IAssetReference AssetReference);

    /// <summary>The same for a scene.</summary>
    public readonly record struct SceneVariant(string Name, ISceneData SceneData);
}
