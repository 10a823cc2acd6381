using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.LevelsChart;

/// <summary>A level and the file that describes it.</summary>
public interface ILevelAssetData
{
    string Name { get; }

    IAssetReference<TextAsset> AssetReference { get; }
}
