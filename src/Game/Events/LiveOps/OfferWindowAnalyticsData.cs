namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Where the player came from to an offer's window.</summary>
public sealed record OfferWindowAnalyticsData(string From, string? TargetType = null, string? FromDetails = null);
