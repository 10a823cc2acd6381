namespace Orvat.DeveVudodad.LiveOps;

/// <summary>What it takes to launch a live-ops action, or to go on with one from the last time.</summary>
public sealed class LiveOpsActionLaunchData
{
    public LiveOpsActionData ActionData { get; set; } = new();

    /// <summary>What every action remembers. Empty at the first launch.</summary>
    public string ActionBaseStateJson { get; set; } = "";

    /// <summary>What this kind of action remembers. Empty at the first launch.</summary>
    public string ActionStateJson { get; set; } = "";

    /// <summary>Whether the action's time began before the launch.</summary>
    public bool WasStartedInPast { get; set; }

    /// <summary>In UTC.</summary>
    public long StartDateTicks { get; set; }

    /// <summary>When its time is over, in UTC. 0 until that begins, and in older saves.</summary>
    public long EndDateTicks { get; set; }

    public bool IsOnboardingStart { get; set; }
}
