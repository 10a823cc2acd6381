/*
 * Holds the authored generator and effects for charging the suns, and comes with a typed reference
 * through which SunArtifactsSystem loads it.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What charges the suns, and how that looks.</summary>
public sealed class SunArtifactSystemResources : DataAsset
{
    [Authored] private UskoSunArtifactGenerator _generator = null!;
    [Authored] private StrikeEffect _chargeStrikeEffect = null!;
    [Authored] private IEffect? _chargeEffect = null;

    /// <summary>
    /// Serves as a pattern: the system compares hit contents with it to tell whether a generator
    /// was hit.
    /// </summary>
    public UskoSunArtifactGenerator Generator => _generator;

    public StrikeEffect ChargeStrikeEffect => _chargeStrikeEffect;

    public IEffect? ChargeEffect => _chargeEffect;
}

public sealed class SunArtifactSystemResourcesReference : AssetReference<SunArtifactSystemResources>
{
    /// <summary>
    /// Hides the inherited Parse, so that a call on this type returns this type.
    /// </summary>
    public static new SunArtifactSystemResourcesReference Parse(string id) => Parse<SunArtifactSystemResourcesReference>(id);
}
