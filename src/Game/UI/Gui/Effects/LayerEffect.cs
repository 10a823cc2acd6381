using Engine.Animation;
using Engine.UI;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>
/// Part of what lies between a layer's windows and the layers below. Its strength follows a curve: over as many seconds,
/// and up to the value, that the curve ends with.
/// </summary>
public abstract class LayerEffect : Component, IInitializableView
{
    private readonly ReactiveProperty<ViewState> _state = new();
    private Tween? _tween;

    public ReadOnlyReactiveProperty<ViewState> State => _state;

    protected abstract Image Image { get; }

    protected abstract float Strength { get; set; }

    protected abstract Curve ShowCurve { get; }

    protected abstract Curve HideCurve { get; }

    /// <summary>Every backdrop begins hidden.</summary>
    public virtual void Init(ViewState state)
    {
        // It also keeps taps from the layers below.
        Image.IsRaycastTarget = true;
        Image.Enabled = false;
        Strength = 0;
    }

    public void Show()
    {
        if (_state.Value is ViewState.Visible or ViewState.Showing)
            return;
        Image.Enabled = true;
        var curve = ShowCurve;
        var strength = curve.Keys[^1].Value;
        // A backdrop that was about to go rises from where it is, and still ends as strong as ever.
        Move(ViewState.Showing, strength, time => strength == 0 ? 1 : curve.At(time) / strength, curve.LastTime, ViewState.Visible);
    }

    public void Hide()
    {
        if (_state.Value is ViewState.Invisible or ViewState.Hiding)
            return;
        Move(ViewState.Hiding, 0, HideCurve.At, HideCurve.LastTime, ViewState.Invisible);
    }

    protected override void OnDestroy() => _tween?.Kill();

    /// <summary>A curve that says nothing becomes a second of easing up to the given strength.</summary>
    protected static Curve OrDefault(Curve? curve, float strength) =>
        curve is { Keys.Length: >= 2 } ? curve : new Curve(new CurveKey(0, 0), new CurveKey(1, strength));

    private void Move(ViewState during, float target, Func<float, float> way, float seconds, ViewState end)
    {
        _tween?.Kill();
        _state.Value = during;
        _tween = new FloatTween(() => Strength, value => Strength = value, target, seconds)
        {
            Ease = Ease.Custom,
            EaseCurve = share => way(share * seconds),
        };
        _tween.Completed += () =>
        {
            _tween = null;
            Image.Enabled = end == ViewState.Visible;
            _state.Value = end;
        };
        _tween.Play();
    }
}
