using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

/// <summary>A mix that plays its effect and ends with its own routine.</summary>
public abstract class ChipExplosionMix : BaseChipMix
{
    public override void Activate() => throw new NotImplementedException();

    protected override IEnumerator ProcessDestroying() => throw new NotImplementedException();
}
