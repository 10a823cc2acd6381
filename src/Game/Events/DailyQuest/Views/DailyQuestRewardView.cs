namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>A chest that got its last stone.</summary>
public sealed class DailyQuestRewardView : RewardOverlay;
