/*
 * Animates an image's alpha, leaving red, green and blue as they are.
 */
using Engine.UI;

namespace Orvat.Framework.OrvatTween.Impl;

public sealed class ImageAlphaTweenData() : AlphaTweenData<Image>(
    "Image Color Alpha", image => image.Color, (image, value) => image.Color = value);
