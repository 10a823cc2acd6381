using Newtonsoft.Json;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Variants of what completed chapters pay, by name.</summary>
public sealed class ChaptersBalanceProvider : DataAsset
{
    [Authored] private Dictionary<string, DocumentReference<ChaptersBalance>> _chaptersBalances = [];

    public IReadOnlyDictionary<string, DocumentReference<ChaptersBalance>> Balances => _chaptersBalances;
}

/// <summary>What completed chapters pay.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ChaptersBalance
{
    [JsonProperty] private Dictionary<int, ChapterRewards> _chaptersRewards = [];

    public bool TryGetChapterRewards(int chapterId, out IReadOnlyList<TokenAmountById> rewards)
    {
        rewards = _chaptersRewards.GetValueOrDefault(chapterId)?.Rewards ?? [];
        return _chaptersRewards.ContainsKey(chapterId);
    }
}

[JsonObject(MemberSerialization.OptIn)]
public sealed class ChapterRewards
{
    [JsonProperty] private List<TokenAmountById> _rewards = [];

    public IReadOnlyList<TokenAmountById> Rewards => _rewards;
}

public readonly record struct ChapterReward(int TokenId, int Amount);
