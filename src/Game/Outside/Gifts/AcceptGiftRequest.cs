namespace Orvat.HollinOfUsko.Gifts;

/// <summary>Tells the server that the player has a gift.</summary>
public sealed record AcceptGiftRequest(string Id);
