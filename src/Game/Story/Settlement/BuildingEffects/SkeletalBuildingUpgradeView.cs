using Engine.Animation;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.StoryPoints.Impl;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>
/// A figure that comes, plays its animation once and is gone. If the same person has come along to look at the place, it is them: meanwhile they stand nowhere else.
/// </summary>
public class SkeletalBuildingUpgradeView : BaseComponentBuildingUpgradeView<SkeletonRenderer>
{
    private const float FadeSeconds = 0.25f;
    private const float SecondsToChange = 0.15f;

    /// <summary>What it does until its moment has come; none if it stands still.</summary>
    [Authored] private string animationBeforeShow = "";

    public override async Task Show()
    {
        SetActive(true);
        if (Value is not { Data: not null } figure)
        {
            Log.Error("Animation.skeleton = null");
            return;
        }
        figure.Skeleton.ClearAll();
        figure.Skeleton.ResetPose();
        figure.Skeleton.Play(animationBeforeShow, isLooped: true);
        figure.Color = figure.Color.WithAlpha(0);
        Fade(figure, 1);
        var visitor = FindVisitor(figure);
        visitor?.SetCharacterVisibility(false, FadeSeconds);
        await WaitBeforeShow();
        if (figure.Skeleton.Play(figure.StartAnimation, mixDuration: SecondsToChange) is { } animation)
            await Wait.Until(() => animation.IsOver, DestroyToken);
        // Nobody waits for that.
        Fade(figure, 0).Completed += () => SetActive(false);
        visitor?.SetCharacterVisibility(true, FadeSeconds);
    }

    protected override void OnWake() => SetActive(false);

    private static CharacterRendererComponent? FindVisitor(SkeletonRenderer figure) =>
        Scenes.Active.Find<StoryPointCharactersDataLoader>()?.SceneObject.GetComponentsInChildren<CharacterRendererComponent>()
            .Find(person => person.SceneObject.GetComponentInChildren<SkeletonRenderer>()?.Data == figure.Data);

    private static Tween Fade(SkeletonRenderer figure, float alpha) =>
        new FloatTween(() => figure.Color.A, value => figure.Color = figure.Color.WithAlpha(value), alpha, FadeSeconds) { Target = figure }.Play();
}

public sealed class SkeletalAppearBuildingUpgradeView : SkeletalBuildingUpgradeView, ISettlementBuildingAppearUpgradeView;

public sealed class SkeletalHideBuildingUpgradeView : SkeletalBuildingUpgradeView, ISettlementBuildingHideUpgradeView;
