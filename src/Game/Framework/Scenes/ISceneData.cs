using Orvat.Framework.Assets;

namespace Orvat.Framework.Scenes;

/// <summary>Describes a scene. Two descriptions with the same id mean the same scene.</summary>
public interface ISceneData
{
    string SceneGuid { get; }

    string SceneName { get; }

    IAssetBundleRule? AssetBundleRule { get; }
}
