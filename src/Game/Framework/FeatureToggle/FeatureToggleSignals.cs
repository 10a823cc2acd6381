namespace Orvat.HollinOfUsko.FeatureToggle;

/// <summary>The remote values differ from all those that this player had before.</summary>
public sealed record FirebaseRemoteConfigChangedSignal
{
    public required string Hash { get; init; }

    public required string AbExperiment1Cohort { get; init; }

    public required string AbExperiment2Cohort { get; init; }

    public required string AbExperiment3Cohort { get; init; }

    public required string AbExperiment4Cohort { get; init; }

    public required string AbExperiment5Cohort { get; init; }

    public required string AbExperiment6Cohort { get; init; }

    public required string PChurn7 { get; init; }

    public required string PChurnPayer7 { get; init; }

    public required string PFirstConversion7 { get; init; }

    public required string StarterPackVariant { get; init; }

    public required string AbSettings { get; init; }

    public required string EconomyMainBalance { get; init; }

    public required string UssState { get; init; }
}

/// <summary>The player is now expected to pay. Told once for each grade of certainty, which the name holds.</summary>
public sealed record PPredictionPayerMarkerSignal(string EventName);
