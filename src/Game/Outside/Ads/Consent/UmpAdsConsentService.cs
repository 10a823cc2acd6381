namespace Orvat.DeveVudodad.Ads;

/// <inheritdoc/>
public sealed class UmpAdsConsentService(IConsentForms forms) : IAdsConsentService
{
    private Task? _flow;

    public event Action? AdsRequestAllowed;

    public bool CanRequestAds => forms.CanRequestAds;

    public bool IsPrivacyOptionsRequired => forms.IsPrivacyOptionsRequired;

    /// <summary>What went wrong is for the first one who asked. All others only wait until it is over.</summary>
    public Task StartConsentFlowAsync(CancellationToken cancellation = default) =>
        _flow is { } flow ? Task.WhenAny(flow).WaitAsync(cancellation) : _flow = Ask(cancellation);

    public void ShowPrivacyOptions(Action<ConsentError?>? onComplete) => ShowPrivacyOptionsAsync(onComplete).Forget();

    private static void Complain(string what, ConsentError? error)
    {
        if (error is not null)
            Log.Warning($"UMP {what} failed: {error.ErrorCode}");
    }

    private async Task Ask(CancellationToken cancellation)
    {
        var error = await forms.UpdateAsync(cancellation);
        Complain("update", error);
        if (error is null)
            Complain("form", await forms.ShowFormIfRequiredAsync(cancellation));
        // An answer of an earlier run holds without internet, too.
        if (CanRequestAds)
            AdsRequestAllowed?.Invoke();
    }

    private async Task ShowPrivacyOptionsAsync(Action<ConsentError?>? onComplete)
    {
        var error = await forms.ShowPrivacyOptionsFormAsync();
        Complain("privacy options", error);
        onComplete?.Invoke(error);
    }
}

/// <summary>For ads of which nobody outside the game hears.</summary>
public sealed class NoConsentNeeded : IConsentForms
{
    private static readonly Task<ConsentError?> NothingToAsk = Task.FromResult<ConsentError?>(null);

    public bool CanRequestAds => true;

    public bool IsPrivacyOptionsRequired => false;

    public Task<ConsentError?> UpdateAsync(CancellationToken cancellation) => NothingToAsk;

    public Task<ConsentError?> ShowFormIfRequiredAsync(CancellationToken cancellation) => NothingToAsk;

    public Task<ConsentError?> ShowPrivacyOptionsFormAsync() => NothingToAsk;
}

/// <summary>Asks nothing, where ads are switched off.</summary>
public sealed class NullAdsConsentService : IAdsConsentService
{
    public event Action? AdsRequestAllowed { add { } remove { } }

    public bool CanRequestAds => false;

    public bool IsPrivacyOptionsRequired => false;

    public Task StartConsentFlowAsync(CancellationToken cancellation = default) => Task.CompletedTask;

    public void ShowPrivacyOptions(Action<ConsentError?>? onComplete) => onComplete?.Invoke(null);
}

/// <summary>This system asks nobody.</summary>
public sealed class NullAttTrackingGate : IAttTrackingGate
{
    public event Action? ResolvedForFirstAdRequest { add { } remove { } }

    public bool IsResolvedForFirstAdRequest => true;

    public void NotifyAttFlowCompleted()
    {
    }
}
