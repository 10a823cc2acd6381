namespace Orvat.HollinOfUsko.FeatureToggle;

public sealed class MockFeatureToggle : IFeatureToggle
{
    public string? GetValue(string featureName) => null;
}
