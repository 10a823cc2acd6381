using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Gives all windows of a layer one scale for each shape of screen: wide ones are lower, so what they show is larger.</summary>
public sealed class WindowLayerFit : Component
{
    /// <summary>What a window may take on wide screens.</summary>
    [Authored] private Vector2 _wideResolution = new(1340, 1000);

    /// <summary>Above and below a window that was made for upright screens alone, for its ribbon and the HUD.</summary>
    [Authored] private float _margin = 70;

    private Canvas _canvas = null!;
    private Vector2 _fullResolution;

    protected override void OnWake()
    {
        _canvas = SceneObject.RequireComponent<Canvas>();
        _fullResolution = _canvas.ReferenceResolution;
    }

    protected override void OnLateUpdate() => _canvas.ReferenceResolution = (Screen.Size.X > Screen.Size.Y ? FitWide() : _fullResolution) / SafeShare;

    /// <summary>Windows stay in the middle of the screen, so a notch takes as much from the other side.</summary>
    private static Vector2 SafeShare => Vector2.One - 2 * Vector2.Max(Screen.SafeArea.Min, Screen.Size - Screen.SafeArea.Max) / Screen.Size;

    private Vector2 FitWide()
    {
        var height = _wideResolution.Y;
        var views = SceneObject.Children;
        for (var i = 0; i < views.Count; i++)
            // What stretches with the canvas says nothing about the room it needs.
            if (views[i] is { IsActive: true, Transform: RectTransform rect } && rect.AnchorMin.Y == rect.AnchorMax.Y)
                height = Math.Max(height, rect.Size.Y + 2 * _margin);
        return _wideResolution with { Y = Math.Min(height, _fullResolution.Y) };
    }
}
