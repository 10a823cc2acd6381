namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>The effects of a mix in place of the boomerang's own.</summary>
public sealed class OverrideBoomerangMixEffectsData
{
    [Authored] public StrikeEffect? StrikeEffect = null;
    [Authored] public IEffect? OnReachEffect = null;
}
