using System.Diagnostics.CodeAnalysis;
using Orvat.HollinOfUsko.FeatureToggle;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class FeatureToggleSave : IFeatureToggleSave
{
    public void Add(string key, string value) => OverrideValues[key] = value;

    public void Remove(string key) => OverrideValues.Remove(key);

    public bool TryGetValue(string key, [NotNullWhen(true)] out string? value) => OverrideValues.TryGetValue(key, out value);
}
