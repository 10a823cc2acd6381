using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>All mixes of two bonuses.</summary>
public sealed class BombMixesConfig : DataAsset
{
    [Authored] public List<BombMix> bombMixes = [];

    /// <summary>The first mix of the two, whichever way round.</summary>
    public BombMix? Find(BaseChip first, BaseChip second)
    {
        var pair = new StringPair(first.SceneObject.Name, second.SceneObject.Name);
        return bombMixes.Find(mix => mix is { firstBomb: not null, secondBomb: not null } && mix.Pair == pair);
    }
}
