/*
 * Tweens both anchors together as one Rect, in step form only; the warning names the target but
 * does not stop the tween.
 */
namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Moves both anchors, written as the rectangle between them.</summary>
public sealed class AnchorRelativePoseTweenData() : LayoutRectTweenData<Rect>(
    "Anchor relative pose",
    rect => new Rect(rect.AnchorMin, rect.AnchorMax - rect.AnchorMin),
    (rect, value) => (rect.AnchorMin, rect.AnchorMax) = (value.Min, value.Min + value.Size))
{
    /// <summary>
    /// Compared with a squared distance, so it means anchors about 1e-5 apart.
    /// </summary>
    private const float SamePlace = 1e-10f;

    /// <summary>
    /// The inherited CreateLibraryTween throws NotSupportedException while this is false.
    /// </summary>
    public override bool HasSequenceForm => false;

    public override ITween CreateTween(Transform target)
    {
        if (target is RectTransform rect && Vector2.DistanceSquared(rect.AnchorMin, rect.AnchorMax) >= SamePlace)
            Log.Warning(target.SceneObject.Name);
        return base.CreateTween(target);
    }
}
