/*
 * Animates one sprite's whole colour, alpha included, through PropertyTweenData.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public sealed class SpriteColorTweenData() : PropertyTweenData<SpriteRenderer, Color>(
    "Sprite color", sprite => sprite.Color, (sprite, value) => sprite.Color = value);
