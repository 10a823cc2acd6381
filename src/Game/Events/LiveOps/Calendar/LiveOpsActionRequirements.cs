namespace Orvat.DeveVudodad.LiveOps;

/// <summary>One of the ways in which a live-ops action can be launched.</summary>
public sealed record LiveOpsActionRequirements
{
    public LiveOpsActionLaunchRulesData LaunchRules { get; init; } = new();
}
