namespace Orvat.Framework;

/// <summary>Knows whether the game reaches the internet.</summary>
public interface IInternetStatus
{
    /// <summary>Raised when a check finds the internet after one that did not.</summary>
    event Action? OnInternetStatusRestored;

    /// <summary>What the last check found.</summary>
    InternetStates States { get; }

    /// <summary>Checks anew; those who ask at the same time share one check.</summary>
    Task<InternetStates> CheckAsync(CancellationToken cancellation = default);
}
