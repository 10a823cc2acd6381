using Orvat.DeveVudodad.Tokens;
using R3;

namespace Orvat.DeveVudodad.Ads;

/// <summary>The way from a press on an offer to what it gives, the same for all of them.</summary>
public abstract class ViewPointPresenter(AdWindows windows, IAdFeature feature, AdDialogs dialogs) : IViewPointPresenter
{
    private readonly IReadOnlyList<IViewPointCondition> _conditions = feature.GetConditions();
    private readonly ReactiveProperty<bool> _isPermitted = new();
    private readonly ReactiveProperty<bool> _isInteractive = new();
    private bool _isRequested;

    public ReadOnlyReactiveProperty<bool> IsActive => feature.IsActive;

    public ReadOnlyReactiveProperty<bool> IsPermitted => _isPermitted;

    public ReadOnlyReactiveProperty<bool> IsInteractive => _isInteractive;

    protected AdViewOutcome LastViewOutcome { get; private set; }

    public void UpdateState()
    {
        _isPermitted.Value = _conditions.All(condition => condition.CheckCondition());
        // A new day may begin in the middle of an ad.
        _isInteractive.Value = !_isRequested;
    }

    public async Task AdViewRequest(CancellationToken cancellation, AdViewAnalyticsContext context)
    {
        if (_isRequested)
            return;
        _isRequested = true;
        _isInteractive.Value = false;
        LastViewOutcome = AdViewOutcome.Failed;
        try
        {
            if (windows.IsOffline)
                await ShowNoInternetConnectionAsync(context.UniqueId);
            else if (await windows.FindReadyViewPoint(cancellation) is { } viewPoint)
                await ShowAd(viewPoint, cancellation, context);
            else
                await ShowUnavailableAsync(context.UniqueId);
        }
        catch (OperationCanceledException)
        {
            // Whoever asked for it is gone.
        }
        finally
        {
            _isRequested = false;
            UpdateState();
        }
    }

    protected virtual Task ShowNoInternetConnectionAsync(Guid uniqueId) => windows.ShowNoInternetConnection(dialogs.NoInternet, uniqueId);

    protected virtual Task ShowUnavailableAsync(Guid uniqueId) => windows.ShowUnavailable(dialogs.NoAvailableAds, uniqueId);

    /// <summary>What the next one who watches gets.</summary>
    protected virtual IAdReward? ResolveRewardAfterSuccessfulView() => feature.GetReward();

    /// <summary>Books it: from now on the player has it, whatever becomes of the windows. Only the counters wait until it was seen.</summary>
    protected abstract ITransaction? PresentAward(IAdReward? reward);

    /// <summary>Who closed the ad too early was told there what that costs.</summary>
    private async Task ShowAd(IViewPoint viewPoint, CancellationToken cancellation, AdViewAnalyticsContext context)
    {
        var isWatched = await viewPoint.ShowAdAsync(cancellation, context);
        LastViewOutcome = viewPoint.LastViewOutcome;
        if (isWatched)
        {
            var reward = ResolveRewardAfterSuccessfulView();
            if (PresentAward(reward) is { } transaction)
                await windows.ShowAward(reward!, transaction, dialogs.Reward, context.UniqueId);
        }
        else if (LastViewOutcome == AdViewOutcome.Failed)
        {
            await ShowUnavailableAsync(context.UniqueId);
        }
    }
}
