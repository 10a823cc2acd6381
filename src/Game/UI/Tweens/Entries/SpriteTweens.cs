namespace Orvat.Framework.OrvatTween.Impl;

public sealed class SpriteAlphaTweenData() : AlphaTweenData<SpriteRenderer>(
    "Sprite Color Alpha", sprite => sprite.Color, (sprite, value) => sprite.Color = value);

public sealed class SpriteColorTweenData() : PropertyTweenData<SpriteRenderer, Color>(
    "Sprite color", sprite => sprite.Color, (sprite, value) => sprite.Color = value);
