using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Bundles.Impl;

/// <summary>Which packs wait for the player's progress. It came with the game, so it names packs that come later.</summary>
public sealed class BundlesResourcesProvider : DataAsset
{
    /// <summary>The packs that have rules at all.</summary>
    [Authored] public SimpleRule Filter { get; private set; } = new();

    /// <summary>Those with a chapter's number in their name.</summary>
    [Authored] public SimpleRule CommonFilter { get; private set; } = new();

    [Authored] public List<BundleRule> Rules { get; private set; } = [];
}
