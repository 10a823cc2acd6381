using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>A bonus that flies to its targets.</summary>
public interface IBoomerang : IMixable
{
    /// <summary>The data replace the bonus's own effects.</summary>
    IEnumerator Mixing(BaseChip? secondChip, OverrideBoomerangMixEffectsData? data);
}
