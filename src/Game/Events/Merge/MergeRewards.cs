using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.DeveVudodad.UserAvatars;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <inheritdoc cref="IMergeRewards"/>
public sealed class MergeRewards(ITokens tokens, ICardsDataProvider cards, SignalBus signalBus) : IMergeRewards, IMergeRewardsCheat
{
    private const string MERGE_FINAL_REWARD = "merge_final_reward";
    private const string MERGE_END = "merge_end";

    private MergeState? _state;

    public event Action<string>? OnUnlockAvatar;

    public event Action? OnUnlockField;

    public int CollectedPoints => _state?.CollectedPoints ?? 0;

    public List<ITransaction> Transactions { get; } = [];

    private MergeRewardsByPoints? AvatarMilestone => GetMilestones().FirstOrDefault(milestone => milestone.Reward.RewardType == MergeMilestoneRewardType.Avatar);

    private int MergeTokens => tokens.GetTokenById((int)TokenId.Merge)?.Amount.CurrentValue ?? 0;

    public void Init(MergeState state) => _state = state;

    public MergeRewardsByPoints? GetMilestone(int points) => GetMilestones().FirstOrDefault(milestone => milestone.Points > points) ?? GetMilestones().LastOrDefault();

    public bool TryGetRewardByMergedCards(int mergedLevel, out int addedPoints)
    {
        var points = _state?.Config.RewardsPointsByMergedCardsLevels.Find(row => row.Level == mergedLevel)?.RewardsPoints ?? 0;
        return AddPoints(points, isSeenLater: true, out addedPoints);
    }

    public void AddPointsAndGetRewards(int points) => AddPoints(points, isSeenLater: false, out _);

    public bool IsAvatarMilestoneCompleted() => AvatarMilestone is { } milestone && milestone.Points <= CollectedPoints;

    public ITokensShopItemData? ConvertTokens()
    {
        var amount = MergeTokens;
        if (amount <= 0 || _state is null)
            return null;
        var reward = _state.Config.TokenRates.Find(rate => rate.Amount <= amount)?.Reward;
        if (reward is not null)
            Give(reward, MERGE_END);
        SetMergeTokensToZero();
        return reward;
    }

    public void SetMergeTokensToZero()
    {
        if (MergeTokens is var amount && amount != 0)
            tokens.CarryOut(tokens.CreateTransaction((int)TokenId.Merge, -amount, MERGE_END));
    }

    public IReadOnlyList<MergeReward> GetCompleteRewards() => _state?.Config.CompleteRewards ?? [];

    public IReadOnlyList<MergeRewardsByPoints> GetMilestones() => _state?.Config.RewardsByPoints ?? [];

    public void CarryOutFinalReward()
    {
        foreach (var reward in GetCompleteRewards())
            Pay(reward, MERGE_FINAL_REWARD, isFinal: true, isSeenLater: true);
    }

    public int GetCurrentMilestoneIndex() => GetMilestones().Count(milestone => milestone.Points <= CollectedPoints);

    public int GetMaxPossiblePointsCount() => GetMilestones().LastOrDefault()?.Points ?? 0;

    /// <summary>Pays each step that is reached, and tells whether there was one.</summary>
    private bool AddPoints(int points, bool isSeenLater, out int addedPoints)
    {
        addedPoints = 0;
        if (_state is null)
            return false;
        var before = CollectedPoints;
        _state.CollectedPoints = Math.Min(before + points, GetMaxPossiblePointsCount());
        addedPoints = CollectedPoints - before;
        var reached = GetMilestones().Index().Where(entry => entry.Item.Points > before && entry.Item.Points <= CollectedPoints).ToList();
        foreach (var (index, milestone) in reached)
            Pay(milestone.Reward, $"merge_pass_{index + 1}", isFinal: false, isSeenLater);
        return reached.Count > 0;
    }

    private void Pay(MergeReward reward, string from, bool isFinal, bool isSeenLater)
    {
        switch (reward.RewardType)
        {
            case MergeMilestoneRewardType.Token when isSeenLater:
                Transactions.AddRange(tokens.GetTransactionsForTokens([reward.Token], from));
                break;
            case MergeMilestoneRewardType.Token:
                Give(reward.Token, from);
                break;
            case MergeMilestoneRewardType.Field:
                UnlockField();
                break;
            case MergeMilestoneRewardType.Avatar:
                OnUnlockAvatar?.Invoke(isFinal ? cards.GetCurrentSkin().CompleteRewardAvatarId : cards.GetCurrentSkin().StepRewardAvatarId);
                signalBus.Fire(new AvatarProgressSignal());
                break;
        }
    }

    private void Give(TokenAmountById reward, string from) => tokens.GetTransactionsForTokens([reward], from).ForEach(payment => tokens.CarryOut(payment));

    private void UnlockField()
    {
        foreach (var (_, cell) in _state!.MergeFieldState.Cells.Where(entry => entry.Cell.Status == MergeCellStatus.Locked))
            cell.Status = MergeCellStatus.Empty;
        _state.MergeFieldState.IsFieldUnlocked = true;
        OnUnlockField?.Invoke();
    }
}

/// <summary>A ladder that gives nothing, for scenes with a table and no event.</summary>
public sealed class MergeRewardsMock : IMergeRewards
{
    public event Action<string>? OnUnlockAvatar
    {
        add { }
        remove { }
    }

    public event Action? OnUnlockField
    {
        add { }
        remove { }
    }

    public int CollectedPoints => 0;

    public List<ITransaction> Transactions { get; } = [];

    public void Init(MergeState state)
    {
    }

    public MergeRewardsByPoints? GetMilestone(int points) => null;

    public bool TryGetRewardByMergedCards(int mergedLevel, out int addedPoints)
    {
        addedPoints = 0;
        return false;
    }

    public bool IsAvatarMilestoneCompleted() => false;

    public ITokensShopItemData? ConvertTokens() => null;

    public void SetMergeTokensToZero()
    {
    }

    public IReadOnlyList<MergeReward> GetCompleteRewards() => [];

    public IReadOnlyList<MergeRewardsByPoints> GetMilestones() => [];

    public void CarryOutFinalReward()
    {
    }

    public int GetCurrentMilestoneIndex() => 0;

    public int GetMaxPossiblePointsCount() => 0;
}
