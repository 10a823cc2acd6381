namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Strikes up to some number of slots.</summary>
public sealed class PointMultitargetMixingConfig : LocalMixingConfig
{
    [Authored] private int _targetsCount = 0;

    public int TargetsCount => _targetsCount;
}
