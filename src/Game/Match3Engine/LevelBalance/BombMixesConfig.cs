using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>All mixes of two bonuses.</summary>
public sealed class BombMixesConfig : DataAsset
{
    [Authored] public List<BombMix> bombMixes = [];
}
