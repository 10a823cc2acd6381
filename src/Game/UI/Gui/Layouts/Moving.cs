namespace Orvat.Framework.Gui.Impl;

/// <summary>How an element comes into a row or leaves it.</summary>
public enum Moving
{
    /// <summary>From beside its place, or to there.</summary>
    Offset = 0,

    /// <summary>From wherever it is.</summary>
    Default = 1,

    DontMove = 2,
}
