using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Makes windows larger on wide screens, as far as the tallest one on the layer leaves room.</summary>
public sealed class WindowLayerFit : Component
{
    /// <summary>Above and below a window, for its ribbon and the HUD.</summary>
    [Authored] private float _margin = 130;

    /// <summary>Small windows grow no further than on a canvas of this height.</summary>
    [Authored] private float _leastHeight = 900;

    private Canvas _canvas = null!;
    private Vector2 _fullResolution;

    protected override void OnWake()
    {
        _canvas = SceneObject.RequireComponent<Canvas>();
        _fullResolution = _canvas.ReferenceResolution;
    }

    protected override void OnLateUpdate()
    {
        var tallest = 0f;
        var views = SceneObject.Children;
        for (var i = 0; i < views.Count; i++)
            // What stretches with the canvas says nothing about the room it needs.
            if (views[i] is { IsActive: true, Transform: RectTransform rect } && rect.AnchorMin.Y == rect.AnchorMax.Y)
                tallest = Math.Max(tallest, rect.Size.Y);
        if (tallest > 0)
            _canvas.ReferenceResolution = _fullResolution with { Y = Math.Clamp(tallest + 2 * _margin, _leastHeight, _fullResolution.Y) };
    }
}
