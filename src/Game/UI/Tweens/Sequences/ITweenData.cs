using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>An entry of an authored animation. It belongs to the asset, so it keeps nothing of the objects it moves.</summary>
public interface ITweenData
{
    /// <summary>Runs beside the independent entry before it, its root, instead of after it.</summary>
    bool IsDependent { get; }

    /// <summary>For a step-by-step sequence.</summary>
    ITween CreateTween(Transform target);

    /// <summary>For a sequence on one time line.</summary>
    Tween CreateLibraryTween(Transform target, float rootDuration);
}

public enum TweenState
{
    Create = 0,
    Playing = 1,
    GoToEnd = 2,
    Pause = 3,
    Killed = 4,
}
