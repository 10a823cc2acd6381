using Engine.Animation;

namespace Orvat.Framework.Utilities;

/// <summary>Plays animations of a figure on its first track. Without a figure nothing happens.</summary>
public static class SkeletonAnimationExtension
{
    public static void PlayAnimation(this ISkeletonHolder? skeletonAnimation, string? animationName, bool loop, float timeScale)
    {
        if (skeletonAnimation is null)
            return;
        if (string.IsNullOrEmpty(animationName))
        {
            Log.Error("Animation Name is empty!");
            return;
        }
        skeletonAnimation.Skeleton.Speed = timeScale;
        skeletonAnimation.Skeleton.Play(animationName, loop);
    }

    /// <summary>Plays the animation after the present one.</summary>
    public static void AddAnimation(this ISkeletonHolder? skeletonAnimation, string animationName, bool loop) =>
        skeletonAnimation?.Skeleton.Queue(animationName, loop);

    /// <summary>Holds the figure in the first pose of its animation.</summary>
    public static void PauseAnimation(this ISkeletonHolder? skeletonAnimation)
    {
        if (skeletonAnimation.Restart(loop: false) is { } entry)
            entry.Speed = 0;
    }

    /// <summary>Plays the figure's animation from its beginning.</summary>
    public static void ResumeAnimation(this ISkeletonHolder? skeletonAnimation, bool loop) => skeletonAnimation.Restart(loop);

    /// <summary>Until an animation on any track is complete.</summary>
    public static Task WaitComplete(this Skeleton animationState)
    {
        var completion = new TaskCompletionSource();
        animationState.Completed += OnCompleted;
        return completion.Task;

        void OnCompleted(TrackEntry entry)
        {
            animationState.Completed -= OnCompleted;
            completion.TrySetResult();
        }
    }

    private static TrackEntry? Restart(this ISkeletonHolder? skeletonAnimation, bool loop)
    {
        if (skeletonAnimation?.Skeleton is not { } skeleton || skeleton.Current() is not { } current)
            return null;
        skeleton.ClearAll();
        return skeleton.Play(current.Animation.Name, loop);
    }
}
