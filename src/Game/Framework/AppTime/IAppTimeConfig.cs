using Orvat.Framework.Saves;

namespace Orvat.Framework.AppTime.Impl;

public interface IAppTimeConfig
{
    /// <summary>How far the device's clock may be off before it is ignored.</summary>
    int TimeErrorToleranceMs { get; }

    /// <summary>How long looking up one time server may take; 0 for no limit.</summary>
    int DnsHostEntryResolveTimeoutMs { get; }

    /// <summary>Time servers in the order in which they are asked.</summary>
    string[] NtpHosts { get; }

    bool IsAppTimeModuleEnabled { get; }
}

/// <summary>The moment at which the clock was last known to be right.</summary>
public interface IAppTimeSavesPart : ISavesPart
{
    /// <summary>The device's time if there is no such moment yet.</summary>
    DateTime LastKnownDateTime { get; set; }

    /// <summary>How many milliseconds the device ran by then.</summary>
    long LastKnownUptime { get; set; }

    /// <summary>Since which start; see <see cref="Device.StartId"/>.</summary>
    string MachineStart { get; set; }
}
