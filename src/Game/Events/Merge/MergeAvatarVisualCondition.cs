using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.UserAvatars;
using Orvat.DeveVudodad.UserAvatars.Impl;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <summary>The market's faces are to be had only while it is open, and only those of its season.</summary>
public sealed class MergeAvatarVisualCondition(AvatarsVisualConditionsChecker checker, ILiveOpsActionLauncher launcher, ICardsDataProvider cards)
    : IAvatarVisualCondition, IInitializable
{
    public void Initialize() => checker.AddCondition(this);

    public bool NeedDraw(string avatarId, AvatarUnlockConditionType conditionType) =>
        conditionType is not (AvatarUnlockConditionType.MergeMilestone or AvatarUnlockConditionType.MergeComplete)
        || (launcher.TryGetLaunchedLiveOpsAction<IMergeAction>(out _) && IsOfSeason(avatarId));

    private bool IsOfSeason(string avatarId)
    {
        var season = cards.GetCurrentSkin();
        return avatarId == season.StepRewardAvatarId || avatarId == season.CompleteRewardAvatarId;
    }
}
