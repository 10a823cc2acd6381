namespace Orvat.Framework.Gui.Impl;

public enum SafeAreaLayoutMode
{
    /// <summary>The panel fills the safe area, whatever its own anchors are.</summary>
    FullRect = 0,

    SnapHorizontal = 1,
    SnapVertical = 2,
    SnapBoth = 3,
}

/// <summary>Moves a panel's anchors into the screen's safe area.</summary>
public sealed class ScreenSafeAreaLayout : ScreenSafeAreaFollower
{
    [Authored] private SafeAreaLayoutMode _mode = SafeAreaLayoutMode.FullRect;

    /// <summary>Whether a full rectangle follows the safe area on the axis, or the whole screen.</summary>
    [Authored] private bool _conformX = true;
    [Authored] private bool _conformY = true;

    private (Vector2 Min, Vector2 Max)? _defaultAnchors;
    private (Vector2 Min, Vector2 Max) _appliedAnchors;

    private (Vector2 Min, Vector2 Max) Anchors => (Panel.AnchorMin, Panel.AnchorMax);

    protected override void OnUpdate()
    {
        if (Anchors != _appliedAnchors)
            Refresh();
        else
            RefreshIfNeeded();
    }

    /// <summary>A panel that turns with the screen is given new anchors, which are kept clear in their turn.</summary>
    protected override void Capture()
    {
        if (_defaultAnchors is null || Anchors != _appliedAnchors)
            _defaultAnchors = _appliedAnchors = Anchors;
    }

    protected override void Apply(Rect safeArea, Vector2 screen)
    {
        if (screen.X < 1 || screen.Y < 1 || _defaultAnchors is not var (min, max))
            return;
        var safeMin = safeArea.Min / screen;
        var safeMax = safeArea.Max / screen;
        if (_mode == SafeAreaLayoutMode.FullRect)
        {
            if (!_conformX)
                (safeMin.X, safeMax.X) = (0, 1);
            if (!_conformY)
                (safeMin.Y, safeMax.Y) = (0, 1);
            if (safeMin is { X: >= 0, Y: >= 0 } && safeMax is { X: >= 0, Y: >= 0 })
                (min, max) = (safeMin, safeMax);
        }
        if (_mode is SafeAreaLayoutMode.SnapHorizontal or SafeAreaLayoutMode.SnapBoth)
            (min.X, max.X) = (safeMin.X, safeMax.X);
        if (_mode is SafeAreaLayoutMode.SnapVertical or SafeAreaLayoutMode.SnapBoth)
            (min.Y, max.Y) = (safeMin.Y, safeMax.Y);
        Panel.AnchorMin = min;
        Panel.AnchorMax = max;
        _appliedAnchors = (min, max);
    }
}
