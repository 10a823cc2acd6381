/*
 * Animates properties of UI components. Each class hands a label, a getter and a setter to
 * PropertyTweenData or AlphaTweenData, which find the component and build the tweens. FindObstacle
 * and Limit take part in the step form made by CreateTween; CreateLibraryTween goes straight to
 * CreateSequenceTween.
 */
using Engine.Animation;
using Engine.UI;

namespace Orvat.Framework.OrvatTween.Impl;

public sealed class CanvasGroupAlphaTweenData() : PropertyTweenData<CanvasGroup, float>(
    "Fade canvas group", group => group.Alpha, (group, value) => group.Alpha = value);

/// <summary>
/// The base writes the whole colour back with a new alpha, so red, green and blue stay as they are.
/// </summary>
public sealed class GraphicAlphaTweenData() : AlphaTweenData<Graphic>(
    "Graphic Color Alpha", graphic => graphic.Color, (graphic, value) => graphic.Color = value);

public sealed class GraphicColorTweenData() : PropertyTweenData<Graphic, Color>(
    "Graphic Color", graphic => graphic.Color, (graphic, value) => graphic.Color = value);

public sealed class ImageAlphaTweenData() : AlphaTweenData<Image>(
    "Image Color Alpha", image => image.Color, (image, value) => image.Color = value);

public sealed class ImageColorTweenData() : PropertyTweenData<Image, Color>(
    "Image color", image => image.Color, (image, value) => image.Color = value);

public sealed class ImageFillAmountTweenData() : PropertyTweenData<Image, float>(
    "Image Fill Amount", image => image.FillAmount, (image, value) => image.FillAmount = value)
{
    /// <summary>
    /// A text returned here makes CreateTween warn and return an EmptyTween.
    /// </summary>
    protected override string? FindObstacle(Image image) =>
        image.FillMethod == FillMethod.None ? $"{nameof(Image)} is not Filled!" : null;

    protected override float Limit(Image image, float end) => Math.Clamp(end, 0, 1);
}

public sealed class ScrollViewNormalizedVerticalPosTweenData() : PropertyTweenData<ScrollView, float>(
    "Tween", scroll => scroll.VerticalNormalizedPosition, (scroll, value) => scroll.VerticalNormalizedPosition = value)
{
    /// <summary>
    /// Resolves the first point when the sequence is built, so later scrolling does not change the
    /// end.
    /// </summary>
    protected override Tween CreateSequenceTween(ScrollView scroll, float seconds) =>
        CreatePropertyTween(scroll, Points[0].GetValueWrapper().GetValue(scroll.VerticalNormalizedPosition), seconds);
}

public sealed class SliderMoveTweenData() : PropertyTweenData<Slider, float>(
    "Slider Move", slider => slider.Value, (slider, value) => slider.Value = value)
{
    /// <summary>
    /// Math.Clamp throws if Min is above Max.
    /// </summary>
    protected override float Limit(Slider slider, float end) => Math.Clamp(end, slider.Min, slider.Max);
}
