/*
 * Supplies the fade for LayerEffect by moving the alpha of the Image on the same object, along
 * authored curves or default ones.
 */
using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Darkens what lies below, with the picture beside it.</summary>
public sealed class LayerFadeEffect : LayerEffect
{
    private const float DefaultFade = 0.15f;

    [Authored] private Curve? _fadeCurveShow = null;
    [Authored] private Curve? _fadeCurveHide = null;

    private Image? _imageFadeBack;

    protected override Image Image => _imageFadeBack ??= SceneObject.RequireComponent<Image>();

    protected override float Strength
    {
        get => Image.Color.A;
        set => Image.Color = Image.Color.WithAlpha(value);
    }

    /// <summary>
    /// Without a usable curve, alpha rises to 0.15 within a second.
    /// </summary>
    protected override Curve ShowCurve => OrDefault(_fadeCurveShow, DefaultFade);

    protected override Curve HideCurve => OrDefault(_fadeCurveHide, 1);

    public override void Init(ViewState state)
    {
        base.Init(state);
        // The base has only made the authored colour transparent; this turns it black as well.
        Image.Color = Color.Black.WithAlpha(0);
    }
}
