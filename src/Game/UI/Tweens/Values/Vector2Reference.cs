namespace Orvat.Framework.OrvatTween;

public sealed class Vector2Reference : ValueReference<Vector2>;
