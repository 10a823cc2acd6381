using Orvat.Framework.Saves;

namespace Orvat.Framework.AppTime.Impl;

/// <summary>The moment at which the clock was last known to be right.</summary>
public interface IAppTimeSavesPart : ISavesPart
{
    /// <summary>The device's time if there is no such moment yet.</summary>
    DateTime LastKnownDateTime { get; set; }

    /// <summary>How many milliseconds the device ran by then.</summary>
    long LastKnownUptime { get; set; }
}
