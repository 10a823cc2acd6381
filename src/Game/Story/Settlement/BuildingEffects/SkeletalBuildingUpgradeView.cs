using Engine.Animation;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>A figure that comes, plays its animation once and is gone.</summary>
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
        await WaitBeforeShow();
        if (figure.Skeleton.Play(figure.StartAnimation, mixDuration: SecondsToChange) is { } animation)
            await Wait.Until(() => animation.IsOver, DestroyToken);
        // Nobody waits for that.
        Fade(figure, 0).Completed += () => SetActive(false);
    }

    protected override void OnWake() => SetActive(false);

    private static Tween Fade(SkeletonRenderer figure, float alpha) =>
        new FloatTween(() => figure.Color.A, value => figure.Color = figure.Color.WithAlpha(value), alpha, FadeSeconds) { Target = figure }.Play();
}

public sealed class SkeletalAppearBuildingUpgradeView : SkeletalBuildingUpgradeView, ISettlementBuildingAppearUpgradeView;

public sealed class SkeletalHideBuildingUpgradeView : SkeletalBuildingUpgradeView, ISettlementBuildingHideUpgradeView;
