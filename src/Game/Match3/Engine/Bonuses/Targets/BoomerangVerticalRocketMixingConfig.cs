namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Carries a rocket that flies up and down.</summary>
public sealed class BoomerangVerticalRocketMixingConfig : BoomerangBonusMixingConfig
{
    public override Type GetTargetProviderType => typeof(BoomerangVerticalRocketTargetProvider);
}
