using Orvat.Framework.Scenes;

namespace OverrideSysteem;

/// <summary>Another asset in an asset's place, by the variant's name.</summary>
public readonly record struct AssetVariant(string Name, IAssetReference AssetReference);

/// <summary>The same for a scene.</summary>
public readonly record struct SceneVariant(string Name, ISceneData SceneData);
