using Engine.Animation;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Slides an element out of its place and back.</summary>
public sealed class AnimatedLayoutElement : Component
{
    [Authored] private float _moveSpeed = 1;
    [Authored] private Vector2 _offset = Vector2.Zero;
    [Authored] private Curve _moveCurveX = Curve.EaseInOut;
    [Authored] private Curve _moveCurveY = Curve.EaseInOut;

    private Vector2 _position;
    private CancellationTokenSource? _moving;

    public event Action? OnInitialized;

    public ReactiveProperty<bool> IsHidden { get; set; } = new(false);

    public RectTransform RectangleTransform => (RectTransform)Transform;

    /// <summary>The move that is under way.</summary>
    public Tween? TweenSequence { get; private set; }

    public void Show()
    {
        MoveTo(_position);
        IsHidden.Value = false;
    }

    public void Hide()
    {
        MoveTo(_position + _offset);
        IsHidden.Value = true;
    }

    protected override void OnWake()
    {
        _position = RectangleTransform.AnchoredPosition;
        OnInitialized?.Invoke();
    }

    protected override void OnEnable() => RectangleTransform.AnchoredPosition = _position;

    protected override void OnDestroy() => Stop();

    private void MoveTo(Vector2 position)
    {
        Stop();
        if (RectMove.IsSame(RectangleTransform.AnchoredPosition, position))
            return;
        if (!SceneObject.IsActive)
        {
            RectangleTransform.AnchoredPosition = position;
            return;
        }
        _moving = new CancellationTokenSource();
        Start(position, _moving.Token).Forget();
    }

    /// <summary>One frame later, when whatever else changed is in its place.</summary>
    private async ValueTask Start(Vector2 position, CancellationToken cancellation)
    {
        var from = RectangleTransform.AnchoredPosition;
        await Wait.NextUpdate(cancellation);
        var move = new RectMove(RectangleTransform, from, position, Vector2.Distance(from, position) / _moveSpeed, _moveCurveX, _moveCurveY);
        TweenSequence = move.AddTo(new TweenGroup()).Play();
    }

    private void Stop()
    {
        _moving?.Cancel();
        TweenSequence?.Kill();
        TweenSequence = null;
    }
}
