namespace Orvat.DeveVudodad.Ads;

/// <summary>Asks players, where the law wants it, whether advertisers may know of them.</summary>
public interface IAdsConsentService
{
    /// <summary>At most once a run.</summary>
    event Action? AdsRequestAllowed;

    bool CanRequestAds { get; }

    /// <summary>The player must be able to change their answer.</summary>
    bool IsPrivacyOptionsRequired { get; }

    /// <summary>Asks what has to be asked. All who call it wait for the same answer.</summary>
    Task StartConsentFlowAsync(CancellationToken cancellation = default);

    /// <summary>Lets the player change their answer.</summary>
    void ShowPrivacyOptions(Action<ConsentError?>? onComplete);
}

/// <summary>Some systems ask players themselves whether they may be followed. Before that is settled no ad is loaded.</summary>
public interface IAttTrackingGate
{
    event Action? ResolvedForFirstAdRequest;

    bool IsResolvedForFirstAdRequest { get; }

    void NotifyAttFlowCompleted();
}

/// <summary>The forms of a platform for consent. Each call ends with what went wrong, if anything did.</summary>
public interface IConsentForms
{
    bool CanRequestAds { get; }

    bool IsPrivacyOptionsRequired { get; }

    Task<ConsentError?> UpdateAsync(CancellationToken cancellation);

    Task<ConsentError?> ShowFormIfRequiredAsync(CancellationToken cancellation);

    Task<ConsentError?> ShowPrivacyOptionsFormAsync();
}

public sealed record ConsentError(int ErrorCode);
