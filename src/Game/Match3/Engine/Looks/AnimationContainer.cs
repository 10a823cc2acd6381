using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A figure and the names of its animations; an empty name is none.</summary>
public record struct AnimationContainer()
{
    public const string UNSETTED_ANIMATION_NAME = "Null";

    public ISkeletonHolder? Animation { get; set; }

    [SkeletonAnimationName(nameof(Animation))]
    public string OnCreateAnimation { get; set; } = "";

    [SkeletonAnimationName(nameof(Animation))]
    public string OnIdleAnimation { get; set; } = "";

    [SkeletonAnimationName(nameof(Animation))]
    public string OnClickAnimation { get; set; } = "";

    [SkeletonAnimationName(nameof(Animation))]
    public string OnHitAnimation { get; set; } = "";

    [SkeletonAnimationName(nameof(Animation))]
    public string OnDestroyAnimation { get; set; } = "";

    [SkeletonAnimationName(nameof(Animation))]
    public string OnGlittingAnimation { get; set; } = "";

    [SkeletonAnimationName(nameof(Animation))]
    public string OnHintIdleAnimation { get; set; } = "";

    [SkeletonAnimationName(nameof(Animation))]
    public string OnHitAffectAnimation { get; set; } = "";

    [SkeletonAnimationName(nameof(Animation))]
    public string OnViewIncreaseLayerAnimation { get; set; } = "";

    [SkeletonAnimationName(nameof(Animation))]
    public string OnIdleActivityAnimation { get; set; } = "";

    [SkeletonAnimationName(nameof(Animation))]
    public string OnTurnOffAnimation { get; set; } = "";

    [SkeletonAnimationName(nameof(Animation))]
    public string OnTurnOnAnimation { get; set; } = "";

    public readonly bool IsEmpty => Animation is null;

    private readonly Skeleton? Skeleton => Animation.OrNone()?.Skeleton;

    public readonly string GetAnimationNameByType(AnimationType type)
    {
        switch (type)
        {
            case AnimationType.OnCreateAnimation: return OnCreateAnimation;
            case AnimationType.OnIdleAnimation: return OnIdleAnimation;
            case AnimationType.OnClickAnimation: return OnClickAnimation;
            case AnimationType.OnHitAnimation: return OnHitAnimation;
            case AnimationType.OnDestroyAnimation: return OnDestroyAnimation;
            case AnimationType.OnGlittingAnimation: return OnGlittingAnimation;
            case AnimationType.OnHintIdleAnimation: return OnHintIdleAnimation;
            case AnimationType.OnHitAffectAnimation: return OnHitAffectAnimation;
            case AnimationType.OnViewIncreaseLayerAnimation: return OnViewIncreaseLayerAnimation;
            case AnimationType.OnIdleActivityAnimation: return OnIdleActivityAnimation;
            case AnimationType.OnTurnOffAnimation: return OnTurnOffAnimation;
            case AnimationType.OnTurnOnAnimation: return OnTurnOnAnimation;
            default:
                Log.Exception(new ArgumentOutOfRangeException(nameof(type), $"Need to add type {type} to GetMainAnimationByType"));
                return "";
        }
    }

    /// <summary>In seconds; 0 where the figure has no such animation.</summary>
    public readonly float GetAnimationDuration(AnimationType type) =>
        Skeleton?.Data.Find(GetAnimationNameByType(type))?.Length ?? 0;

    public readonly bool IsAnimationPlayed(AnimationType type) =>
        Skeleton?.Current() is { IsOver: false } entry && entry.Animation.Name == GetAnimationNameByType(type);
}

/// <summary>What a figure is asked to show.</summary>
public enum AnimationType
{
    OnCreateAnimation = 0,
    OnIdleAnimation = 1,
    OnClickAnimation = 2,
    OnHitAnimation = 3,
    OnDestroyAnimation = 4,
    OnGlittingAnimation = 5,
    OnHintIdleAnimation = 6,
    OnHitAffectAnimation = 7,
    OnViewIncreaseLayerAnimation = 8,
    OnIdleActivityAnimation = 9,
    OnTurnOffAnimation = 10,
    OnTurnOnAnimation = 11,
    Unknown = 12,
}
