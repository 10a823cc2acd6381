namespace Orvat.Framework.Gui.Impl;

/// <summary>What a move's speed means.</summary>
public enum Delay
{
    /// <summary>Units in a second.</summary>
    DistanceBased = 0,

    /// <summary>Seconds for the whole way.</summary>
    TimeBased = 1,
}
