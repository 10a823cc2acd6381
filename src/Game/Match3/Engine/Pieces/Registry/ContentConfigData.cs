/*
 * Holds the authored references to the parts, which ContentConfig reads once in its constructor to
 * follow each of them.
 */
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The parts of the catalogue.</summary>
public sealed class ContentConfigData : DataAsset
{
    [Authored] private AssetReference<ContentConfigPart>[] _refContentConfigParts = [];

    public AssetReference<ContentConfigPart>[] RefContentConfigParts => _refContentConfigParts;
}
