namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The look of a curtain's counter in one colour.</summary>
public record struct CurtainTargetCounterViewParameters(
    ItemColor Color, Sprite? IconSprite, IEffect? DestroyingEffect, TextStyle? CounterTextFontMaterial);
