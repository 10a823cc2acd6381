namespace Orvat.Framework;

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
