/*
 * Animates a graphic's whole colour, alpha included, with no limit on the end.
 */
using Engine.UI;

namespace Orvat.Framework.OrvatTween.Impl;

public sealed class GraphicColorTweenData() : PropertyTweenData<Graphic, Color>(
    "Graphic Color", graphic => graphic.Color, (graphic, value) => graphic.Color = value);
