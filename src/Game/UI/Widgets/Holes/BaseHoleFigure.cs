using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>A hole at a place of its own in the shadow beside it.</summary>
public abstract class BaseHoleFigure : Component, IFigure2d
{
    [Authored] private CoordinateType _coordType = CoordinateType.ScreenSpace;
    [Authored] private bool _isFakeHole = false;
    [Authored] private float _x = 0;
    [Authored] private float _y = 0;
    [Authored] private float _height = 0;
    [Authored] private float _width = 0;
    [Authored] private Vector2 _anchor = new(0.5f);

    /// <summary>Moves the hole up or down out of the way of a cut-out.</summary>
    [Authored] private bool _xCrutch = false;

    public bool IsFakeHole => _isFakeHole;

    /// <summary>Whether the shadow's canvas lies over the screen rather than before a camera.</summary>
    [Authored]
    protected bool IsOverlay { get; private set; }

    protected virtual bool IsWorldOverlay => IsOverlay;

    public void SetPositionX(float x) => _x = x;

    public void SetPositionY(float y) => _y = y;

    public void SetWidth(float width) => _width = width;

    public void SetHeight(float height) => _height = height;

    public void SetAnchors(float x, float y) => _anchor = new Vector2(x, y);

    public Vector2[] GetContourPoints()
    {
        var own = (RectTransform)Transform;
        Vector2 center;
        var (height, width) = (_height, _width);
        switch (_coordType)
        {
            case CoordinateType.ScreenSpace:
                center = FigureTools.ConvertToAnchors(new Vector2(_x, _y), _anchor, own.Rect);
                break;
            case CoordinateType.Viewport:
                center = FigureTools.ViewportPointToLocal(own, new Vector3(_x, _y, 0), isOverlay: IsOverlay);
                (height, width) = (own.Rect.Height * _height, own.Rect.Width * _width);
                break;
            case CoordinateType.WorldSpace:
                center = FigureTools.WorldPointToLocal(own, new Vector3(_x, _y, 0), isOverlay: IsWorldOverlay);
                (height, width) = FigureTools.ConvertWorldSizeToScreenSize(new Vector2(_x, _y), _height, _width, own, IsWorldOverlay);
                break;
            default:
                throw new NotImplementedException($"{_coordType}");
        }
        if (_xCrutch)
            center.Y = FigureTools.CoordinatesToSafe(center).Y;
        return CreateContour(center, height, width);
    }

    protected abstract Vector2[] CreateContour(Vector2 center, float height, float width);
}
