using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Where the extra moves after failed attempts are written down.</summary>
public sealed class ExtraMovesByFailsResourcesData : DataAsset
{
    [Authored] private AssetReference<TextAsset> _extraMovesConfigJsonReference = null!;

    public AssetReference<TextAsset> ExtraMovesConfigJsonReference => _extraMovesConfigJsonReference;
}
