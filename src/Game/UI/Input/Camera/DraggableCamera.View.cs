using System.Collections;
using Engine.Animation;
using Engine.UI;

namespace Orvat.Framework.InputModule.Impl;

/// <summary>What the camera shows between the buttons at the edges.</summary>
public partial class DraggableCamera
{
    /// <summary>The rectangle of the interface that buttons and counters leave free; without it that is the whole screen.</summary>
    [Authored] private RectTransform? _freeArea = null;

    /// <summary>The part of the world that the player sees first. Without a size, the default place and size hold.</summary>
    [Authored] private Rect _defaultView = new(0, 0, 0, 0);

    private (Rect Part, float? Size, Vector3 Position, float HalfHeight)? _shown;
    private Routine? _glide;

    public bool IsGliding => _glide is { IsDone: false };

    /// <summary>Shows a part of the world whole and in the middle of the free area. Until the camera moves it keeps to that, whatever shape the screen takes.</summary>
    /// <param name="size">The camera shows at least so much; null is as much as it does by default, on wide screens and on upright ones.</param>
    public void Show(Rect part, float? size = 0)
    {
        var view = FindView(part, size ?? DefaultSize);
        CameraSize = view.Size;
        UpdateBorder();
        UpdateCameraPosition(view.Position);
        _shown = (part, size, Transform.Position, CameraSizeWithoutCorrection);
    }

    /// <summary>As <see cref="Show"/>, for a part that is in view: the camera needn't move for it yet.</summary>
    public void Keep(Rect part) => _shown = (part, CameraSize, Transform.Position, CameraSizeWithoutCorrection);

    /// <summary>As <see cref="Show"/>, but the player sees the way. A finger on the world ends it.</summary>
    public void GlideTo(Rect part, float seconds, float size = 0)
    {
        StopMoving();
        _glide = StartRoutine(Glide(part, seconds, size));
    }

    private IEnumerator Glide(Rect part, float seconds, float size)
    {
        var (start, startSize) = (Transform.Position, CameraSize);
        for (var time = GameTime.Delta; time < seconds; time += GameTime.Delta)
        {
            var (end, endSize) = FindView(part, size);
            var share = Easing.At(Ease.InOutSine, time / seconds);
            CameraSize = float.Lerp(startSize, endSize, share);
            UpdateCameraPosition(Vector3.Lerp(start, end, share));
            yield return null;
        }
        Show(part, size);
    }

    /// <summary>From where, and with which size, the camera shows a part of the world as <see cref="Show"/> does.</summary>
    public (Vector3 Position, float Size) FindView(Rect part, float size)
    {
        var aspect = _camera.Aspect;
        var free = FindFreeArea();
        var shape = new Vector2(aspect, 1);
        var halfHeight = Math.Max(FindHalfHeight(part, free), Math.Max(size, _minSize) / (IsWide ? aspect : 1));
        halfHeight = Math.Min(halfHeight, LargestHalfHeight);
        var half = shape * halfHeight;
        var center = part.Center + (new Vector2(0.5f) - free.Center) * half * 2;
        return (NormalizedPosition(Shrink(_border, half), new Vector3(center, 0)), IsWide ? half.X : half.Y);
    }

    /// <summary>Whether a part of the world can be seen whole at once.</summary>
    public bool CanShow(Rect part) => FindHalfHeight(part, FindFreeArea()) <= Math.Min(LargestHalfHeight, _maxSize / (IsWide ? _camera.Aspect : 1));

    /// <summary>Whether a part of the world lies whole in the free area.</summary>
    public bool IsBetweenButtons(Rect part)
    {
        var free = FindFreeArea();
        return free.Contains(_camera.WorldToViewport(new Vector3(part.Min, 0))) && free.Contains(_camera.WorldToViewport(new Vector3(part.Max, 0)));
    }

    /// <summary>How far above the middle of the view the free area ends, in the world.</summary>
    public float FindHeadroom() => (FindFreeArea().Max.Y - 0.5f) * 2 * CameraSizeWithoutCorrection;

    /// <summary>Beyond the border there is nothing to see.</summary>
    private float LargestHalfHeight => Math.Min(_border.Height, _border.Width / _camera.Aspect) / 2;

    private float FindHalfHeight(Rect part, Rect free)
    {
        var needed = part.Size / (free.Size * new Vector2(_camera.Aspect, 1)) / 2;
        return Math.Max(needed.X, needed.Y);
    }

    private Rect FindFreeArea()
    {
        if (_freeArea is null)
            return new Rect(0, 0, 1, 1);
        // The canvas takes a new shape only at the end of the frame.
        Canvas.UpdateAll();
        return _freeArea.ShareOfCanvas();
    }

    /// <summary>Whether the camera still shows what it was told to.</summary>
    private bool TryShowAgain()
    {
        if (_shown is not { } shown || shown.Position != Transform.Position || shown.HalfHeight != CameraSizeWithoutCorrection)
            return false;
        Show(shown.Part, shown.Size);
        return true;
    }
}
