namespace Orvat.Framework.OrvatTween;

public sealed class Vector3Reference : ValueReference<Vector3>;
