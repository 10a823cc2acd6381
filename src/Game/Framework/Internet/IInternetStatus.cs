namespace Orvat.Framework;

/// <summary>Knows whether the game reaches the internet.</summary>
public interface IInternetStatus
{
    /// <summary>Raised when a check finds the internet after one that did not.</summary>
    event Action? OnInternetStatusRestored;

    /// <summary>What the last check found.</summary>
    InternetStates States { get; }

    /// <summary>Checks anew; those who ask at the same time share one check.</summary>
    Task<InternetStates> CheckAsync(CancellationToken cancellation = default);
}

/// <summary>How the device is connected, and whether that leads to the internet.</summary>
[Flags]
public enum InternetStates : byte
{
    /// <summary>Nothing was checked yet.</summary>
    None = 0x01,

    AvailableInternet = 0x02,

    NotAvailableInternet = 0x04,

    ReachableViaCarrierDataNetwork = 0x08,

    ReachableViaLocalAreaNetwork = 0x10,

    NotReachable = 0x20,
}

public interface IInternetStatusRemoteConfig
{
    /// <summary>An address that answers "ok".</summary>
    string Url { get; }

    /// <summary>How many seconds it may take.</summary>
    int Timeout { get; }
}
