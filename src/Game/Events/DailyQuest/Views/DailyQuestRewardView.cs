using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>A chest that got its last stone.</summary>
public sealed class DailyQuestRewardView : RewardOverlay
{
    /// <summary>With the chest's step; the final one has none.</summary>
    public event Action<int?>? OnShow;

    public Task ShowAsync(int? step, DailyQuestStepChest chest, IReadOnlyList<TokenAmountById> rewards, CancellationToken cancellation)
    {
        OnShow?.Invoke(step);
        return ShowAsync(chest.ChestType, rewards, cancellation);
    }
}
