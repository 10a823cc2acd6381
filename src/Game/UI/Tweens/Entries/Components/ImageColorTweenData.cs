/*
 * Animates an image's whole colour, alpha included, through PropertyTweenData.
 */
using Engine.UI;

namespace Orvat.Framework.OrvatTween.Impl;

public sealed class ImageColorTweenData() : PropertyTweenData<Image, Color>(
    "Image color", image => image.Color, (image, value) => image.Color = value);
