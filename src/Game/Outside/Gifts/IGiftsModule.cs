using Orvat.Framework;
using Orvat.HollinOfUsko.Gifts;

namespace Orvat.DeveVudodad.Gifts;

/// <summary>Parcels that the game's server holds for the player.</summary>
public interface IGiftsModule : IModule
{
    /// <summary>Those that the player had not received when they were fetched. Nothing is ever taken from the list.</summary>
    IReadOnlyList<Gift> GiftsToGive { get; }

    /// <summary>Notes and saves that the player has the gift, then tells the server.</summary>
    Task AcceptGiftAsync(string giftGuid, CancellationToken cancellation = default);

    bool WasGiftReceived(string giftGuid);
}

public interface IGiftsRemoteConfig
{
    bool IsGiftsEnabled { get; }
}
