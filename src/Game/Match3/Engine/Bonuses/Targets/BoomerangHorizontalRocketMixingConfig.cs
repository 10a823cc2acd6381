namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Carries a rocket that flies to both sides.</summary>
public sealed class BoomerangHorizontalRocketMixingConfig : BoomerangBonusMixingConfig
{
    public override Type GetTargetProviderType => typeof(BoomerangHorizontalRocketTargetProvider);
}
