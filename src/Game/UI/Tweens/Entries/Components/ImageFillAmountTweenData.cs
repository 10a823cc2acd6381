/*
 * Animates an image's FillAmount, with step ends held within 0 to 1.
 */
using Engine.UI;

namespace Orvat.Framework.OrvatTween.Impl;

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
