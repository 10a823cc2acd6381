/*
 * Pairs a skeleton holder with one animation name for each occasion, and looks names up by
 * AnimationType. As a struct it is copied on assignment, while copies share the same holder. The
 * initial names are set only by new AnimationContainer(); default leaves them null.
 */
using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A figure and the names of its animations; an empty name is none.</summary>
public record struct AnimationContainer()
{
    /// <summary>
    /// A literal word, not a null reference, so a null check does not catch it.
    /// </summary>
    public const string UNSETTED_ANIMATION_NAME = "Null";

    public ISkeletonHolder? Animation { get; set; }

    public string OnCreateAnimation { get; set; } = "";

    public string OnIdleAnimation { get; set; } = "";

    public string OnClickAnimation { get; set; } = "";

    public string OnHitAnimation { get; set; } = "";

    public string OnDestroyAnimation { get; set; } = "";

    public string OnGlittingAnimation { get; set; } = "";

    public string OnHintIdleAnimation { get; set; } = "";

    public string OnHitAffectAnimation { get; set; } = "";

    public string OnViewIncreaseLayerAnimation { get; set; } = "";

    public string OnIdleActivityAnimation { get; set; } = "";

    public string OnTurnOffAnimation { get; set; } = "";

    public string OnTurnOnAnimation { get; set; } = "";

    /// <summary>
    /// Depends on the figure alone: names without a figure still make an empty container.
    /// </summary>
    public readonly bool IsEmpty => Animation is null;

    public readonly string GetAnimationNameByType(AnimationType type) => throw new NotImplementedException();

    public readonly float GetAnimationDuration(AnimationType type) => throw new NotImplementedException();

    public readonly bool IsAnimationPlayed(AnimationType type) => throw new NotImplementedException();
}
