using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>A bonus that runs its own part of a mix.</summary>
public interface IMixable
{
    bool IsKilledInMix { get; }

    /// <summary>The higher one of two runs the mix.</summary>
    int MixingPriority { get; }

    IEnumerator Mixing(BaseChip? secondChip);
}
