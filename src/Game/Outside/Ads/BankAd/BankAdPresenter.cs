using Orvat.DeveVudodad.Tokens;

namespace Orvat.DeveVudodad.Ads;

public enum BankAdOfferState
{
    Available = 0,

    /// <summary>There is one more today, but not yet.</summary>
    Cooldown = 1,

    DailyLimit = 2,
}

/// <summary>Gives exactly what the tile shows. That stays the same until somebody takes it, or the day ends.</summary>
public sealed class BankAdPresenter : ViewPointPresenter, IDisposable
{
    private const string AdBank = "ad_bank";

    private readonly IBankAd _feature;
    private readonly IBankAdCycle _cycle;
    private readonly IBankAdSaveProvider _saveProvider;
    private readonly ITokens _tokens;

    /// <summary>What the tile showed when the player pressed it. Midnight may change it before the ad is over.</summary>
    private IAdReward? _promised;

    public BankAdPresenter(AdWindows windows, IBankAd feature, IBankAdCycle cycle, IBankAdSaveProvider saveProvider, ITokens tokens)
        : base(windows, feature, new AdDialogs(AdDlgType.ad_bank_reward, AdDlgType.ad_bank_no_available_ads, AdDlgType.ad_bank_no_internet))
    {
        (_feature, _cycle, _saveProvider, _tokens) = (feature, cycle, saveProvider, tokens);
        cycle.OnCycleReset += DrawReward;
    }

    public event Action? OnWatchClicked;

    /// <summary>The tile said that there is no ad.</summary>
    public event Action<AdDlgType, Guid>? OnAdUnavailable;

    private IBankAdSave Save => _saveProvider.GetBankAdSave();

    /// <summary>A coin's id is 0, so only the amount tells whether something is on offer.</summary>
    public IAdReward? DisplayedReward
    {
        get
        {
            if (Save.CachedRewardAmount < 1)
                DrawReward();
            return Save.CachedRewardAmount < 1 ? null : new AdReward((TokenId)Save.CachedRewardId, Save.CachedRewardAmount);
        }
    }

    public void Dispose() => _cycle.OnCycleReset -= DrawReward;

    public BankAdOfferState GetOfferState()
    {
        _cycle.RefreshCycleIfNeeded();
        return !_cycle.CanViewInCurrentCycle() ? BankAdOfferState.DailyLimit
            : _cycle.GetTimeUntilCooldownEnd() is null ? BankAdOfferState.Available
            : BankAdOfferState.Cooldown;
    }

    public void NotifyWatchClicked() => OnWatchClicked?.Invoke();

    public void NotifyAdUnavailable(Guid uniqueId, bool isOffline) =>
        OnAdUnavailable?.Invoke(isOffline ? AdDlgType.ad_bank_no_internet : AdDlgType.ad_bank_no_available_ads, uniqueId);

    public Task RequestAdAsync(CancellationToken cancellation, Guid uniqueId)
    {
        UpdateState();
        if (!IsInteractive.CurrentValue)
            return Task.CompletedTask;
        _promised = DisplayedReward;
        return AdViewRequest(cancellation, new AdViewAnalyticsContext(uniqueId, AdBank, AdBank));
    }

    protected override IAdReward? ResolveRewardAfterSuccessfulView() => _promised ?? DisplayedReward;

    protected override ITransaction? PresentAward(IAdReward? reward)
    {
        _cycle.OnAdWatched();
        var transaction = reward is null ? null : _tokens.CreateTransaction(reward.RewardId, reward.RewardAmount, AdBank, fromDetails: $"bank_{_cycle.ViewsCount}");
        DrawReward();
        return transaction;
    }

    private void DrawReward()
    {
        var reward = _feature.GetReward();
        (Save.CachedRewardId, Save.CachedRewardAmount) = (reward?.RewardId ?? 0, reward?.RewardAmount ?? 0);
    }
}
