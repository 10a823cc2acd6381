namespace Orvat.HollinOfUsko.FeatureToggle;

/// <summary>Chooses between variants of features.</summary>
public interface IFeatureToggle
{
    /// <summary>None where nobody chose.</summary>
    string? GetValue(string featureName);
}
