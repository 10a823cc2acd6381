using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Moves nothing; an independent one leaves a gap as long as the root before it.</summary>
public sealed class EmptyTweenData : ITweenData
{
    public bool IsDependent { get; set; }

    public ITween CreateTween(Transform target) => new EmptyTween();

    public Tween CreateLibraryTween(Transform target, float rootDuration) => throw new NotSupportedException("an empty entry moves nothing");
}
