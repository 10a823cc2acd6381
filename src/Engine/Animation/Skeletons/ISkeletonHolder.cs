namespace Engine.Animation;

/// <summary>A component that shows a figure, in the world or in a canvas.</summary>
public interface ISkeletonHolder
{
    /// <summary>Made on first use.</summary>
    Skeleton Skeleton { get; }
}
