/*
 * Animates a graphic's alpha, leaving red, green and blue as they are.
 */
using Engine.UI;

namespace Orvat.Framework.OrvatTween.Impl;

public sealed class GraphicAlphaTweenData() : AlphaTweenData<Graphic>(
    "Graphic Color Alpha", graphic => graphic.Color, (graphic, value) => graphic.Color = value);
