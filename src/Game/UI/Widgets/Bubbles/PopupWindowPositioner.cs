using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Keeps a bubble on the screen: near the left and right edges it moves its body inwards.</summary>
public sealed class PopupWindowPositioner : Component
{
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
        var inwards = _targetRect.SizeDelta.X / 2 - _offset;
        var x = ReferencePoint.X;
        if (x < safe.X + column)
            _targetRect.AnchoredPosition = new Vector2(_targetPositionX + inwards, 0);
        else if (x < safe.X + safe.Width - column)
            _targetRect.AnchoredPosition = new Vector2(_targetPositionX, 0);
        else
            _targetRect.AnchoredPosition = new Vector2(_targetPositionX - inwards, 0);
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
