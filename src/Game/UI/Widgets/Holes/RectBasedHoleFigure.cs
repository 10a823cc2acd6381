using Engine.UI;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>A hole around something else on the screen.</summary>
public sealed class RectBasedHoleFigure : Component, IFigure2d
{
    [Authored] private bool _isFakeHole = false;

    /// <summary>Whether the target's place and size are shares of the screen.</summary>
    [Authored] private bool _isOverlay = false;

    /// <summary>Brings the hole out of the way of a cut-out.</summary>
    [Authored] private bool _xCrutch = false;

    /// <summary>Whether the offset of the centre lies the other way on a wide screen.</summary>
    [Authored] private bool _changeOnRotate = true;

    /// <summary>In degrees.</summary>
    [Authored] private float _theta = 0;
    [Authored] private int _points = 50;
    [Authored] private float _radius = 10;
    [Authored] private float _startAngle = 0;
    [Authored] private float _endAngle = 360;

    [Authored]
    public RectTransform? TargetRect { get; set; }

    [Authored]
    public FigureType Figure { get; set; }

    /// <summary>How much larger than its target the hole is.</summary>
    [Authored]
    public Vector2 OffsetSize { get; set; }

    [Authored]
    public Vector2 OffsetCenter { get; set; }

    [Authored]
    public bool IsVisible { get; set; } = true;

    public bool IsFakeHole => _isFakeHole;

    public Vector2[] GetContourPoints()
    {
        // What was shown may go before the darkness around it does.
        if (!IsVisible || TargetRect is { IsDestroyed: true })
            return [];
        if (TargetRect.OrNone() is not { } target)
        {
            Log.Error("One of the rectTransfom targets is null");
            return [];
        }
        var own = (RectTransform)Transform;
        // The target may be on a canvas of another scale, before another camera.
        var camera = target.SceneObject.GetComponentInParents<Canvas>()?.ViewCamera;
        Span<Vector3> corners = stackalloc Vector3[4];
        target.GetWorldCorners(corners);
        var size = FigureTools.WorldPointToLocal(own, corners[2], camera) - FigureTools.WorldPointToLocal(own, corners[0], camera) + OffsetSize;
        Vector2 place;
        if (_isOverlay)
        {
            place = FigureTools.ViewportPointToLocal(own, target.Position, camera);
            size *= own.Size;
        }
        else
        {
            place = FigureTools.WorldPointToLocal(own, target.Position, camera);
        }
        if (_xCrutch)
            place = FigureTools.CoordinatesToSafe(place);
        return CreateContour(place, place + GetCenterOffset(), size);
    }

    private Vector2 GetCenterOffset() =>
        _changeOnRotate && Camera.Main is { Aspect: > 1 } ? new Vector2(OffsetCenter.Y, OffsetCenter.X) : OffsetCenter;

    private Vector2[] CreateContour(Vector2 place, Vector2 center, Vector2 size) => Figure switch
    {
        FigureType.Ellipse => HoleContours.CreateEllipse(center.X, center.Y, size.Y, size.X, _theta, _points),
        FigureType.Rectangle => HoleContours.CreateRectangle(place.X, place.Y, size.Y, size.X),
        FigureType.Round => HoleContours.CreateRound(center.X, center.Y, _radius, _startAngle, _endAngle, _points),
        FigureType.RectangleRoundedCorners =>
            HoleContours.CreateRectangleRoundedCorners(center.X, center.Y, size.Y, size.X, _radius, _points),
        _ => throw new NotImplementedException($"{Figure}"),
    };
}
