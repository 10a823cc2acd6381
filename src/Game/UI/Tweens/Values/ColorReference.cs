namespace Orvat.Framework.OrvatTween;

public sealed class ColorReference : ValueReference<Color>;
