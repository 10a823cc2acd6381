/*
 * Builds a holder's skeleton with its skin and start animation.
 */
namespace Engine.Animation;

internal static class SkeletonHolder
{
    public static Skeleton Create(SkeletonData? data, string startAnimation, Component holder, string skin)
    {
        if (data is null)
            Log.Error($"{holder} has no figure to show");
        var skeleton = new Skeleton(data ?? new SkeletonData()) { Skin = skin };
        skeleton.Play(startAnimation, isLooped: true);
        // No time passes, but the pose becomes due, so the animation's first moment replaces the
        // rest.
        skeleton.Advance(0);
        return skeleton;
    }
}
