using Newtonsoft.Json;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.ReturnReward.Impl;

public sealed record ReturnRewardConfig
{
    /// <summary>The next level of those who are rewarded at all.</summary>
    [JsonProperty("_enableLevel")]
    public int EnableLevel { get; init; }

    [JsonProperty("_daysForReward")]
    public int DaysForReward { get; init; }

    [JsonProperty("_rewards")]
    public IReadOnlyList<TokenAmountById> Rewards { get; init; } = [];
}

public sealed class ReturnRewardResourcesProvider : DataAsset
{
    [Authored] private DocumentReference<ReturnRewardConfig> _config = new();

    public ReturnRewardConfig GetConfig() => _config.Read()!;
}

public sealed class ReturnRewardStoryPointEvent : IStoryPointEvent
{
    public StoryPointEventType StoryPointEventType => StoryPointEventType.RETURN_REWARD;

    public IDataProvider GetDataProvider() => new DataProvider();
}

/// <summary>Has a reward ready for players who come back after some days.</summary>
public sealed class ReturnRewardModule(
    ISaveStateProvider saveStateProvider, IReturnRewardRemoteConfig remoteConfig, ILevelsChart levelsChart, IStoryPointEvents storyPointEvents, ITokens tokens,
    ReturnRewardResourcesProvider resourcesProvider) : IReturnReward, IModule, IInitializable
{
    private readonly ReturnRewardConfig _config = resourcesProvider.GetConfig();

    private IReturnRewardSave Save => saveStateProvider.ReturnRewardSave;

    public void Initialize()
    {
        if (!remoteConfig.IsReturnRewardEnable || levelsChart.MainGameStage.CurrentValue < _config.EnableLevel)
            return;
        // One that was not given yet waits, however short the last absence was.
        var absence = TimeSpan.FromTicks(Device.UtcNow.Ticks - Save.LastSessionEndTicks);
        Save.NeedGiveReward |= absence >= TimeSpan.FromDays(_config.DaysForReward);
        // A game that is killed never tells of its end: the same days must not count again.
        RememberPresence();
        if (Save.NeedGiveReward)
            storyPointEvents.AddStoryPointEvent(new ReturnRewardStoryPointEvent(), true);
    }

    public void OnBeforeSaveState(SaveTrigger trigger)
    {
        if (trigger is SaveTrigger.ApplicationQuit or SaveTrigger.ApplicationUnfocus)
            RememberPresence();
    }

    public void GiveReward(out ITransaction[] transactions)
    {
        Save.NeedGiveReward = false;
        transactions = [.. tokens.GetTransactionsForTokens(_config.Rewards, "return_reward")];
        foreach (var transaction in transactions)
            tokens.CarryOut(transaction);
    }

    /// <summary>For testers: the next start has a reward.</summary>
    public void DemandReward() => Save.NeedGiveReward = true;

    /// <summary>Also after a clock that was ahead: otherwise nobody would be missed until it is right.</summary>
    private void RememberPresence() => Save.LastSessionEndTicks = Device.UtcNow.Ticks;
}
