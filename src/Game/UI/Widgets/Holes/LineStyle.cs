namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>On which side of its points a line is drawn, as one follows them.</summary>
public enum LineStyle
{
    /// <summary>Half on each side.</summary>
    Full = 0,

    /// <summary>On the left.</summary>
    TopSide = 1,

    /// <summary>On the right.</summary>
    BottomSide = 2,
}
