/*
 * Has no value for any feature: the answer is null.
 */
using Orvat.HollinOfUsko.FeatureToggle;

namespace Gallery.Levels;

internal sealed class NoFeatureToggle : IFeatureToggle
{
    public string? GetValue(string featureName) => null;
}
