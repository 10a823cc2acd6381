namespace Orvat.Framework.Gui.Impl;

public enum SafeAreaLayoutMode
{
    /// <summary>The panel fills the safe area, whatever its own anchors are.</summary>
    FullRect = 0,

    SnapHorizontal = 1,
    SnapVertical = 2,
    SnapBoth = 3,
}

public enum SafeAreaOffsetMode
{
    Horizontal = 0,
    Vertical = 1,
    Both = 2,
}
