namespace Orvat.Framework.Gui.Impl;

/// <summary>What a move's speed means.</summary>
public enum Delay
{
    /// <summary>Units in a second.</summary>
    DistanceBased = 0,

    /// <summary>Seconds for the whole way.</summary>
    TimeBased = 1,
}

/// <summary>How an element comes into a row or leaves it.</summary>
public enum Moving
{
    /// <summary>From beside its place, or to there.</summary>
    Offset = 0,

    /// <summary>From wherever it is.</summary>
    Default = 1,

    DontMove = 2,
}
