namespace Engine.Animation;

/// <summary>An axis that a tween is held to.</summary>
public enum TweenAxis
{
    None = 0,
    X = 1,
    Y = 2,
    Z = 3,

    /// <summary>Only for values with four parts; means nothing to the others.</summary>
    W = 4,
}
