using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

public enum SafeAreaOffsetMode
{
    Horizontal = 0,
    Vertical = 1,
    Both = 2,
}

/// <summary>Shifts a panel by what the cut-outs take at the side of the screen where it lies.</summary>
public sealed class ScreenSafeAreaOffset : ScreenSafeAreaFollower
{
    [Authored] private SafeAreaOffsetMode _mode = SafeAreaOffsetMode.Both;

    /// <summary>The middle of the screen, as a share of its width, where a panel is not shifted sideways.</summary>
    [Authored] private float _middleZoneNormalizedWidth = 0.5f;

    private Canvas? _canvas;
    private Vector2? _baseAnchoredPosition;

    protected override void OnEnable()
    {
        base.OnEnable();
        _canvas = null;
        Refresh();
    }

    protected override void OnLateUpdate()
    {
        RefreshIfNeeded();
        // The panel may have moved into another part of the screen.
        Apply(LastSafeArea, Screen.Size);
    }

    protected override void Capture() => _baseAnchoredPosition ??= Panel.AnchoredPosition;

    protected override void Apply(Rect safeArea, Vector2 screen)
    {
        if (screen.X <= 0 || screen.Y <= 0 || _baseAnchoredPosition is not { } origin)
            return;
        if (!_canvas.Exists())
            _canvas = SceneObject.GetComponentInParents<Canvas>()?.RootCanvas;
        var offset = new Vector2(
            _mode == SafeAreaOffsetMode.Vertical ? 0 : GetHorizontalOffset(safeArea, screen),
            _mode == SafeAreaOffsetMode.Horizontal ? 0 : safeArea.Min.Y - (screen.Y - safeArea.Max.Y));
        var scale = _canvas is { ScaleFactor: > 0 and var factor } ? factor : 1;
        Panel.AnchoredPosition = origin + offset / scale;
    }

    private float GetHorizontalOffset(Rect safeArea, Vector2 screen)
    {
        var center = GetNormalizedCenter(screen);
        var half = Math.Clamp(_middleZoneNormalizedWidth, 0, 1) / 2;
        if (center < 0.5f - half)
            return safeArea.Min.X;
        return center > 0.5f + half ? safeArea.Max.X - screen.X : 0;
    }

    /// <summary>Where the panel's middle lies between the left and the right of the screen.</summary>
    private float GetNormalizedCenter(Vector2 screen)
    {
        var center = Panel.LocalToWorld(new Vector3(Panel.Rect.Center, 0));
        if (_canvas is null)
            return Math.Clamp(center.X / screen.X, 0, 1);
        var pixels = _canvas.PixelRect;
        return Math.Clamp((_canvas.WorldToScreen(center).X - pixels.X) / pixels.Width, 0, 1);
    }
}
