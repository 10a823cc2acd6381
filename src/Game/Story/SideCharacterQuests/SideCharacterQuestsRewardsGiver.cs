using Newtonsoft.Json;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;

namespace Orvat.DeveVudodad.SideCharacterQuests.Impl;

/// <inheritdoc/>
/// <remarks>The amounts change with the last won level, the counters when the player sees the chest.</remarks>
public sealed class SideCharacterQuestsRewardsGiver(
    ISideCharacterQuestsLauncher launcher, ITokens tokens, SideCharacterQuestsResourcesProvider resources, LeftRewards leftRewards)
    : ISideCharacterQuestsRewardsGiver, IInitializable, IDisposable
{
    private const string From = "sq_quest_complete_reward";

    private readonly List<ITransaction> _lastTransactions = [];
    private SideCharacterQuestsRewardsConfig? _rewardsConfig;

    public void Initialize()
    {
        launcher.OnSideCharacterQuestLaunched += Follow;
        foreach (var quest in launcher.LaunchedSideCharacterQuestsById.Values)
            Follow(quest);
    }

    public void Dispose()
    {
        launcher.OnSideCharacterQuestLaunched -= Follow;
        foreach (var quest in launcher.LaunchedSideCharacterQuestsById.Values)
            quest.OnStageComplete -= OnStageComplete;
    }

    public IReadOnlyList<TokenAmountById>? GetRewardsByQuestId(string questId)
    {
        _rewardsConfig ??= resources.RewardsConfig.Read()!;
        if (_rewardsConfig.RewardsBySideQuest.Find(quest => quest.QuestId == questId) is { } found)
            return found.Rewards;
        Log.Exception(new KeyNotFoundException($"#{nameof(SideCharacterQuestsRewardsConfig)}# Cannot find rewards for quest {questId}!"));
        return null;
    }

    public void HoldOutLastTransactions() => tokens.StopTimeOf(_lastTransactions);

    public void CarryOutLastTransactions(IDataProvider? flight = null)
    {
        tokens.LetTimeGoOn(_lastTransactions);
        foreach (var transaction in _lastTransactions)
            tokens.CarryOut(transaction, flight);
        _lastTransactions.Clear();
    }

    private void Follow(ISideCharacterQuest quest)
    {
        // Paid last time, and the game was left before the chest was seen.
        if (quest.IsReadyForComplete())
            leftRewards.Add(GetRewardsByQuestId(quest.Id) ?? [], quest.GetLevelStartTitle());
        else
            quest.OnStageComplete += OnStageComplete;
    }

    private void OnStageComplete(ISideCharacterQuest quest)
    {
        if (!quest.IsReadyForComplete())
            return;
        quest.OnStageComplete -= OnStageComplete;
        foreach (var reward in GetRewardsByQuestId(quest.Id) ?? [])
            _lastTransactions.Add(tokens.CreateTransaction(
                reward.TokenId, reward.Amount, reward.TokenId == (int)TokenId.Crystal ? $"{From}_{quest.Id}" : From, fromDetails: quest.Id));
    }
}

/// <summary>What the end of each story brings.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SideCharacterQuestsRewardsConfig
{
    [JsonProperty("_rewardsBySideQuest")]
    public List<SideCharacterQuestRewardsData> RewardsBySideQuest { get; private set; } = [];
}

[JsonObject(MemberSerialization.OptIn)]
public sealed class SideCharacterQuestRewardsData
{
    [JsonProperty("_rewards")] private List<TokenAmountById> _rewards = [];

    [JsonProperty("_questId")]
    public string QuestId { get; private set; } = "";

    public IReadOnlyList<TokenAmountById> Rewards => _rewards;
}
