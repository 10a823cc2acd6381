using Engine.Animation;
using Orvat.Framework.Utilities;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>A figure that is only there for as long as its animation runs.</summary>
public class SkeletalBuildingUpgradeView : BaseComponentBuildingUpgradeView<SkeletonRenderer>
{
    public override async Task Show()
    {
        SetActive(true);
        await WaitBeforeShow();
        if (Value is not { Data: not null } figure)
        {
            Log.Error("Animation.skeleton = null");
            return;
        }
        figure.Skeleton.ClearAll();
        figure.Skeleton.ResetPose();
        figure.PlayAnimation(figure.StartAnimation, loop: false, timeScale: 1);
        if (figure.Skeleton.Current() is { } animation)
            await Wait.Until(() => animation.IsOver, DestroyToken);
        SetActive(false);
    }

    protected override void OnWake() => SetActive(false);
}

public sealed class SkeletalAppearBuildingUpgradeView : SkeletalBuildingUpgradeView, ISettlementBuildingAppearUpgradeView;

public sealed class SkeletalHideBuildingUpgradeView : SkeletalBuildingUpgradeView, ISettlementBuildingHideUpgradeView;
