using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Keeps a bubble on the screen: near the left and right edges it moves its body inwards.</summary>
public sealed class PopupWindowPositioner : Component
{
    private const float Margin = 4;

    /// <summary>As much of the body stays on each side of the reference, so that a tail there hangs on it.</summary>
    private const float TailRoom = 46;

    /// <summary>What the bubble belongs to, its own place where none is set.</summary>
    [Authored] private RectTransform? _referenceRect = null;
    [Authored] private RectTransform _targetRect = null!;

    /// <summary>The screen is split into so many columns, of which the first and the last count as edges.</summary>
    [Authored] private float _denominatorScreenWidth = 3;

    /// <summary>How much of the body stays on the other side of the reference.</summary>
    [Authored] private float _offset = 50;
    [Authored] private LayoutGroup? _layoutGroup = null;

    private float _targetPositionX;
    private Vector2 _lastScreenPosition;

    private Vector2 ReferencePoint
    {
        get
        {
            var position = (_referenceRect ?? (RectTransform)Transform).Position;
            return SceneObject.GetComponentInParents<Canvas>()?.WorldToScreen(position) ?? new Vector2(position.X, position.Y);
        }
    }

    /// <summary>The bubble itself may be growing at the moment.</summary>
    private float PixelsPerUnit
    {
        get
        {
            if (SceneObject.GetComponentInParents<Canvas>() is not { } canvas || Transform.Parent is not { } parent)
                return 1;
            var one = canvas.WorldToScreen(parent.Position + new Vector3(parent.WorldScale.X, 0, 0)).X - canvas.WorldToScreen(parent.Position).X;
            return one > 0 ? one : 1;
        }
    }

    /// <summary>Moves the body if its reference has moved since the last time.</summary>
    public async ValueTask UpdatePosition(CancellationToken cancellation)
    {
        if (IsDestroyed)
            return;
        var point = ReferencePoint;
        if (Vector2.DistanceSquared(point, _lastScreenPosition) < 1e-10f)
            return;
        _lastScreenPosition = point;
        await Wait.FrameEnd(cancellation);
        if (_layoutGroup is not null)
            Layout.MarkForRebuild((RectTransform)_layoutGroup.Transform);
        await Wait.NextUpdate(cancellation);
        await SetPositionInNextFrame();
    }

    /// <summary>For the body as wide as it is now.</summary>
    public void SetPosition()
    {
        var safe = Screen.SafeArea;
        var column = safe.Width / _denominatorScreenWidth;
        var half = _targetRect.SizeDelta.X / 2;
        var x = ReferencePoint.X;
        var moved = x < safe.X + column ? half - _offset : x < safe.X + safe.Width - column ? 0 : _offset - half;
        // What stands at the very edge would have a corner of its bubble beyond it.
        var unit = PixelsPerUnit;
        moved = Math.Min(moved, (safe.X + safe.Width - x) / unit - Margin - half);
        moved = Math.Max(moved, (safe.X - x) / unit + Margin + half);
        var most = Math.Max(half - TailRoom, 0);
        _targetRect.AnchoredPosition = new Vector2(_targetPositionX + Math.Clamp(moved, -most, most), 0);
    }

    protected override void OnWake() => _targetPositionX = _targetRect.AnchoredPosition.X;

    /// <summary>The body is there from the first frame on. Where the reference is only just finding its own place, it follows.</summary>
    protected override void OnEnable() => SetPosition();

    protected override void OnStart() => SetPositionInNextFrame().Forget();

    private async ValueTask SetPositionInNextFrame()
    {
        await Wait.NextUpdate(DestroyToken);
        SetPosition();
    }
}
