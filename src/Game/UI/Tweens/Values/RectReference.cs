namespace Orvat.Framework.OrvatTween;

public sealed class RectReference : ValueReference<Rect>;
