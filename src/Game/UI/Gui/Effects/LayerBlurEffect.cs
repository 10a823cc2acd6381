/*
 * Supplies the blur for LayerEffect, which moves Strength up and down; here that is a float on the
 * image's material. AfterLoading checks the authored image and material. Init has to run before
 * Strength is used, since _material is null until then.
 */
using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Blurs what lies below.</summary>
public sealed class LayerBlurEffect : LayerEffect, IAfterLoading
{
    private const string ShaderName = "blur";
    private const string ShaderParamName = "_Radius";
    private const float DefaultBlur = 1;

    [Authored] private Image? _imageBlurBack = null;
    [Authored] private Material? _materialBlurBack = null;
    [Authored] private Curve? _blurCurveShow = null;
    [Authored] private Curve? _blurCurveHide = null;

    private Material? _material;

    protected override Image Image => _imageBlurBack!;

    protected override float Strength
    {
        get => _material!.Values.GetFloat(ShaderParamName);
        set => _material!.Values.Set(ShaderParamName, value);
    }

    protected override Curve ShowCurve => OrDefault(_blurCurveShow, DefaultBlur);

    /// <summary>
    /// The hide curve tells the share of the way down to zero, so its fallback ends at 1 whatever
    /// the blur's strength.
    /// </summary>
    protected override Curve HideCurve => OrDefault(_blurCurveHide, 1);

    public void AfterLoading()
    {
        if (_imageBlurBack is null)
            throw new FormatException("Blur back hasn't any image object");
        if (_materialBlurBack is null)
            throw new FormatException("Component should has a material with UI blur shader");
        // Comes after the image check because the message reads the image's name.
        if (!_materialBlurBack.Shader.Contains(ShaderName))
            throw new FormatException($"Incorrect '{_imageBlurBack.SceneObject.Name}' material, material should use UI blur shader");
    }

    public override void Init(ViewState state)
    {
        // Each backdrop has a strength of its own.
        Image.Material = _material = _materialBlurBack!.Copy();
        // Sets Strength to 0, which is written to _material, so the copy must exist by now.
        base.Init(state);
    }
}
