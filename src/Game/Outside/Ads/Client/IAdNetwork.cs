namespace Orvat.DeveVudodad.Ads;

/// <summary>Whoever has ads to show. It tells by events what became of each; the game knows no more of it than this.</summary>
public interface IAdNetwork
{
    event Action<string>? Loaded;

    event Action<string, AdError>? LoadFailed;

    event Action<AdRevenueData>? Displayed;

    event Action<string, AdError>? DisplayFailed;

    event Action<string>? Clicked;

    /// <summary>With what was promised, and how much of it. Comes before or after <see cref="Hidden"/>.</summary>
    event Action<string, string, int>? Rewarded;

    event Action<string>? Hidden;

    event Action<AdRevenueData>? RevenuePaid;

    /// <summary>It has nothing to show without internet.</summary>
    bool NeedsNetwork { get; }

    /// <summary>False if it can't be used.</summary>
    Task<bool> StartAsync(IApplovinRemoteConfig config, CancellationToken cancellation = default);

    void Load(string adUnitId);

    bool IsReady(string adUnitId);

    void Show(string adUnitId);

    void SetUserId(string userId);

    /// <summary>Lets testers look through the ads.</summary>
    void ShowCreativeDebugger();

    /// <summary>Lets testers see why there are ads, or none.</summary>
    void ShowMediationDebugger();
}

/// <summary>Why an ad didn't come. The code is the network's own word, such as "NoFill".</summary>
public readonly record struct AdError(string Code, string Message);

/// <summary>One ad that was seen.</summary>
public readonly record struct AdRevenueData(
    string AdUnitId, string NetworkName, string AdUnitIdentifier, string AdFormat, double Revenue, string Placement);
