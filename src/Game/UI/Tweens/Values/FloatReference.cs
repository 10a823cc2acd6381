namespace Orvat.Framework.OrvatTween;

public sealed class FloatReference : ValueReference<float>;
