using Engine.Animation;
using Orvat.Framework.Utilities;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>A figure that comes, plays its animation once and is gone.</summary>
public class SkeletalBuildingUpgradeView : BaseComponentBuildingUpgradeView<SkeletonRenderer>
{
    public override async Task Show()
    {
        SetActive(true);
        if (Value is not { Data: not null } figure)
        {
            Log.Error("Animation.skeleton = null");
            return;
        }
        // Until its moment has come it stands still and looks on.
        figure.Skeleton.Speed = 0;
        await WaitBeforeShow();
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
