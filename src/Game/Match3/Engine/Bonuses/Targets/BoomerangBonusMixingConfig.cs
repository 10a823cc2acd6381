namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Carries a bonus to where its pattern does most.</summary>
public abstract class BoomerangBonusMixingConfig : LocalMixingConfig
{
    public abstract Type GetTargetProviderType { get; }
}
