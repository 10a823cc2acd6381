namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Marks a text that names an animation of a figure, so that a misspelt one is found before anybody misses it.</summary>
/// <param name="skeletonPropertyName">The member beside it that holds the figure.</param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SkeletonAnimationNameAttribute(string skeletonPropertyName) : Attribute
{
    public string SkeletonPropertyName { get; } = skeletonPropertyName;
}
