/*
 * Fills the place of an ad network without ever having an ad: starting yields false, no unit is
 * ready, and loading or showing does nothing.
 */
namespace Orvat.DeveVudodad.Ads;

/// <summary>Stands in while nobody advertises.</summary>
public sealed class MockAdNetwork : IAdNetwork
{
    /// <summary>
    /// The empty accessors here and below discard their handlers, as nothing is ever raised. Code
    /// that waits for an answer to Load or Show gets none.
    /// </summary>
    public event Action<string>? Loaded { add { } remove { } }

    public event Action<string, AdError>? LoadFailed { add { } remove { } }

    public event Action<AdRevenueData>? Displayed { add { } remove { } }

    public event Action<string, AdError>? DisplayFailed { add { } remove { } }

    public event Action<string>? Clicked { add { } remove { } }

    public event Action<string, string, int>? Rewarded { add { } remove { } }

    public event Action<string>? Hidden { add { } remove { } }

    public event Action<AdRevenueData>? RevenuePaid { add { } remove { } }

    public bool NeedsNetwork => false;

    public Task<bool> StartAsync(CancellationToken cancellation = default) => Task.FromResult(false);

    public void Load(string adUnitId)
    {
    }

    public bool IsReady(string adUnitId) => false;

    public void Show(string adUnitId)
    {
    }

    public void SetUserId(string userId)
    {
    }
}
