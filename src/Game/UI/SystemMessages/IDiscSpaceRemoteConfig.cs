namespace Orvat.HollinOfUsko.RemoteConfigs;

/// <summary>Free room in megabytes.</summary>
public interface IDiscSpaceRemoteConfig
{
    /// <summary>Below it the player is warned.</summary>
    int LowDiscSpaceWarningBorder { get; }

    /// <summary>From there on progress may be lost.</summary>
    int LowDiscSpaceCriticalBorder { get; }
}

public sealed partial class RemoteConfig : IDiscSpaceRemoteConfig;
