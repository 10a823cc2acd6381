using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>What events paid at their end for a player who hadn't taken it. The city shows it all at once, when the player is free.</summary>
public sealed class LeftRewards(IStoryPointEvents storyPointEvents)
{
    private readonly Dictionary<int, int> _amounts = [];

    public void Add(IEnumerable<ITokensShopItemData> rewards)
    {
        foreach (var reward in rewards)
            _amounts[reward.TokenId] = _amounts.GetValueOrDefault(reward.TokenId) + reward.Amount;
        if (_amounts.Count == 0)
            return;
        storyPointEvents.AddStoryPointEvent(new ShowRewardsWindowsStoryPointEvent(), isAddSameTypeEventAllowed: false);
        storyPointEvents.RunStoryPointEventsForcefully(needWightViewStackRelease: true);
    }

    /// <summary>Whoever takes them shows them.</summary>
    public IReadOnlyList<TokenAmountById> Take()
    {
        TokenAmountById[] taken = [.. _amounts.Select(entry => new TokenAmountById(entry.Key, entry.Value))];
        _amounts.Clear();
        return taken;
    }
}
