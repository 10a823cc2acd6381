using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

/// <summary>Two bonuses and what they become together.</summary>
public sealed class BombMix
{
    [Authored] public BaseChip? firstBomb = null;
    [Authored] public BaseChip? secondBomb = null;
    [Authored] public BaseChipMix? mix = null;

    /// <summary>The worth of the mix for hints; 0 for none.</summary>
    [Authored] public int priority = 0;

    /// <summary>The names of both bonuses, in any order.</summary>
    public StringPair Pair => new(firstBomb!.SceneObject.Name, secondBomb!.SceneObject.Name);

    public Pair<BaseChip> RefPair => new(firstBomb!, secondBomb!);

    /// <summary>Mixes of the same two bonuses are one.</summary>
    public sealed class Comparer : IEqualityComparer<BombMix>
    {
        public bool Equals(BombMix? x, BombMix? y) => x is null ? y is null : y is not null && x.Pair == y.Pair;

        public int GetHashCode(BombMix mix) =>
            mix.firstBomb!.SceneObject.Name.GetHashCode() ^ mix.secondBomb!.SceneObject.Name.GetHashCode();
    }
}
