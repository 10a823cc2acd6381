using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>
/// What events, and friends' stories, paid at their end for a player who hadn't taken it. The city shows it all at once, when the player is free, if need be after a restart.
/// What lasts, such as endless lives, begins only then.
/// </summary>
public sealed class LeftRewards(IStoryPointEvents storyPointEvents, ISaveStateProvider saveStateProvider, ITokens tokens) : IInitializable
{
    /// <summary>Paid, and not shown yet. What only a newer version knows waits for that.</summary>
    public IReadOnlyList<TokenAmountById> Untold =>
        [.. Amounts.Where(entry => tokens.GetTokenById(entry.Key) is not null).Select(entry => new TokenAmountById(entry.Key, entry.Value))];

    /// <summary>What was paid for, by the ids in the calendar, or those of looks that have names of their own.</summary>
    public IReadOnlyList<string> UntoldEvents => [.. Events];

    private IList<string> Events => saveStateProvider.LiveOpsActionsSave.UntoldEvents;

    private IDictionary<int, int> Amounts => saveStateProvider.LiveOpsActionsSave.UntoldRewards;

    public void Initialize() => ShowLater();

    public void Add(IEnumerable<ITokensShopItemData> rewards, string actionId)
    {
        foreach (var reward in rewards.Where(reward => reward.Amount > 0))
        {
            if (!Events.Contains(actionId))
                Events.Add(actionId);
            Amounts[reward.TokenId] = (Amounts.TryGetValue(reward.TokenId, out var amount) ? amount : 0) + reward.Amount;
            FindLasting(reward.TokenId)?.AddToAmount(-reward.Amount);
        }
        if (ShowLater())
            storyPointEvents.RunStoryPointEventsForcefully(needWightViewStackRelease: true);
    }

    /// <summary>The player has seen these. Meanwhile there may be more.</summary>
    public void MarkAsTold(IEnumerable<TokenAmountById> rewards)
    {
        foreach (var reward in rewards)
        {
            FindLasting(reward.TokenId)?.AddToAmount(reward.Amount);
            if (Amounts.TryGetValue(reward.TokenId, out var amount) && amount > reward.Amount)
                Amounts[reward.TokenId] = amount - reward.Amount;
            else
                Amounts.Remove(reward.TokenId);
        }
        if (Amounts.Count == 0)
            Events.Clear();
        // A window with nothing in it would count as one of the next visit.
        if (Untold.Count == 0)
            storyPointEvents.ExcludeEventsOfType<ShowRewardsWindowsStoryPointEvent>();
    }

    private TokenWithTimer? FindLasting(int tokenId) => tokens.GetTokenById(tokenId) as TokenWithTimer;

    private bool ShowLater()
    {
        if (Untold.Count == 0)
            return false;
        storyPointEvents.AddStoryPointEvent(new ShowRewardsWindowsStoryPointEvent(), isAddSameTypeEventAllowed: false);
        return true;
    }
}
