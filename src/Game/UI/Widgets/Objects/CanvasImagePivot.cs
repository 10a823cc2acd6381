using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Gives a rectangle the pivot of its picture.</summary>
public sealed class CanvasImagePivot : Component
{
    [Authored] private bool _isSetOnAwake = true;
    [Authored] private bool _isSetOnStart = false;
    [Authored] private RectTransform? _targetRectangle = null;
    [Authored] private Image? _targetImage = null;
    [Authored] private bool _isXAxis = true;
    [Authored] private bool _isYAxis = true;

    public void SetPivotRectangle()
    {
        var rectangle = _targetRectangle ?? (RectTransform)Transform;
        if ((_targetImage ?? GetComponent<Image>())?.Sprite is not { } sprite)
            return;
        var pivot = sprite.Pivot * sprite.Size / rectangle.SizeDelta;
        rectangle.Pivot = new Vector2(_isXAxis ? pivot.X : rectangle.Pivot.X, _isYAxis ? pivot.Y : rectangle.Pivot.Y);
    }

    protected override void OnWake()
    {
        if (_isSetOnAwake)
            SetPivotRectangle();
    }

    protected override void OnStart()
    {
        if (_isSetOnStart)
            SetPivotRectangle();
    }
}
