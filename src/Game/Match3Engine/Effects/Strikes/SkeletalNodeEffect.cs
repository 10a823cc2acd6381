/*
 * Puts an animated figure on the curved flight of NodeEffect; the animation is chosen by name,
 * looping or not.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A flying figure.</summary>
public sealed class SkeletalNodeEffect : NodeEffect
{
    public void SetAnimation(string animationName, bool isLoop) => throw new NotImplementedException();

    protected override void OnWake() => throw new NotImplementedException();
}
