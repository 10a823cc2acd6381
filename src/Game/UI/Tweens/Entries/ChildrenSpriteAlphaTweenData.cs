/*
 * Fades the sprites found at and below the target as one group. CreateTween resolves its points
 * step by step, while CreateLibraryTween leaves them until the tween plays. Both collect the
 * sprites once, up front, and join one Fade per sprite through Together.
 */
using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Fades all sprites of the target and of what lies below it.</summary>
public sealed class ChildrenSpriteAlphaTweenData : EasedPointsData<float>
{
    public override string Label => "Sprite Color Alpha";

    public override ITween CreateTween(Transform target)
    {
        var sprites = FindSprites(target);
        // The getter below reads sprites[0], which would throw on an empty list.
        if (sprites.Count == 0)
        {
            Log.Warning($"Scene object {target.SceneObject.Name} does not contain {nameof(SpriteRenderer)}!");
            return new EmptyTween();
        }
        // The points are resolved from the first sprite's alpha alone: with sprites at 0.2 and 0.8
        // they start from 0.2.
        return new PointsTweenWrapper<float>(
            GetValueWrappers(),
            IsDependent,
            Ease,
            EaseCurve,
            () => sprites[0].Color.A,
            value => sprites.ForEach(sprite => SetAlpha(sprite, value)),
            GetDurationData().GetValue,
            (end, seconds) => Together(sprites.Select(sprite => Fade(sprite, Math.Clamp(end, 0, 1), seconds))));
    }

    /// <summary>
    /// The 0 only fills the argument, as the end comes from Points on play.
    /// </summary>
    public override Tween CreateLibraryTween(Transform target, Duration duration) =>
        Together(FindSprites(target).Select(sprite => Fade(sprite, 0, duration.Seconds).UpdateTweenOnPlay(Points)));

    private static List<SpriteRenderer> FindSprites(Transform target) => target.SceneObject.GetComponentsInChildren<SpriteRenderer>();

    private static void SetAlpha(SpriteRenderer sprite, float alpha) => sprite.Color = sprite.Color.WithAlpha(alpha);

    /// <summary>The group has the ease.</summary>
    private static FloatTween Fade(SpriteRenderer sprite, float alpha, float seconds) =>
        new(() => sprite.Color.A, value => SetAlpha(sprite, value), alpha, seconds) { Target = sprite, Ease = Ease.Linear };

    private static TweenGroup Together(IEnumerable<Tween> fades)
    {
        var group = new TweenGroup();
        // Inserted at 0, the fades run side by side.
        foreach (var fade in fades)
            group.Insert(0, fade);
        return group;
    }
}
