using Orvat.HollinOfUsko.FeatureToggle;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>Finds out which variants of the game this player has. Comes before all that reads them once for the whole run.</summary>
public sealed class FeatureToggleLoaderProcess : LabelledProcess
{
    [Inject] private IFeatureToggle _featureToggleModule = null!;

    public override string NameAnalytics => "FeatureToggleLoaderProcess";

    public override async ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        await _featureToggleModule.InitializeAsync(ct);
        return null;
    }
}
