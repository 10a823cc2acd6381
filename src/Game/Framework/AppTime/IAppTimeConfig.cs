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
