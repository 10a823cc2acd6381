/*
 * Names the target provider type to use when a boomerang carries the bomb.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Carries a bomb.</summary>
public sealed class BoomerangM5BombMixingConfig : BoomerangBonusMixingConfig
{
    public override Type GetTargetProviderType => typeof(BoomerangM5BombTargetProvider);
}
